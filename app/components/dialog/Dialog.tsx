import { CenteredWindow } from 'app/components/overlay/CenteredWindow';
import { createStyles } from 'app/components/style/createStyles';
import { useCell } from 'app/core/cell';
import { StyleSheet, View } from 'react-native';
import { DialogBox } from './DialogBox';
import { type DialogRecord, dialogStack } from './dialogStack';

/** Draws the dialogs. Those under the newest keep their state out of sight. */
export function Dialog() {
  const dialogs = useCell(dialogStack);
  return dialogs.map((dialog, position) => (
    <View
      key={dialog.id}
      style={[styles.window, position > 0 && styles.covered, { zIndex: dialog.layer.zIndex }]}
      accessibilityViewIsModal
    >
      <DialogWindow dialog={dialog} />
    </View>
  ));
}

function DialogWindow({ dialog }: { dialog: DialogRecord }) {
  const { id, actions = [], isLoading, disableCloseOnMaskClicked } = dialog;
  return (
    <CenteredWindow onMaskPress={disableCloseOnMaskClicked ? undefined : () => dialogStack.cancel(id)}>
      <DialogBox
        isLoading={isLoading}
        style={dialog.wrapperStyle}
        bodyStyle={dialog.bodyStyle}
        buttons={actions.map((action) => ({ ...action, onPress: () => dialogStack.run(id, action) }))}
      >
        {dialog.renderContent({ hide: () => void dialogStack.close(id) })}
      </DialogBox>
    </CenteredWindow>
  );
}

const styles = createStyles({
  window: StyleSheet.absoluteFill,
  covered: { display: 'none' },
});

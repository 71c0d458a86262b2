import { CenteredWindow } from 'app/components/overlay/CenteredWindow';
import { LayerView } from 'app/components/overlay/LayerView';
import { OverlayErrorBoundary } from 'app/components/overlay/OverlayErrorBoundary';
import { useAtom } from 'app/core/atom';
import { DialogBox } from './DialogBox';
import { type DialogRecord, dialogStack } from './dialogStack';

/** Renders the open dialogs. Only the newest one is visible; the others stay mounted, so that they keep their state. */
export function Dialog() {
  const dialogs = useAtom(dialogStack);
  return dialogs.map((dialog, position) => (
    <OverlayErrorBoundary key={dialog.id} name="A dialog" close={() => void dialogStack.remove(dialog.id)}>
      <DialogWindow dialog={dialog} isCovered={position > 0} />
    </OverlayErrorBoundary>
  ));
}

function DialogWindow({ dialog, isCovered }: { dialog: DialogRecord; isCovered: boolean }) {
  const { id, layer, actions, isLoading, disableCloseOnMaskClicked } = dialog;
  return (
    <LayerView layer={layer} isVisible={!isCovered}>
      <CenteredWindow onMaskPress={disableCloseOnMaskClicked ? undefined : () => dialogStack.cancel(id)}>
        <DialogBox
          isLoading={isLoading}
          style={dialog.wrapperStyle}
          bodyStyle={dialog.bodyStyle}
          buttons={actions.map((action) => ({ ...action, onPress: () => dialogStack.run(id, action) }))}
        >
          {/* `hide` closes the dialog without calling `onConfirm` or `onCancel`. */}
          {dialog.renderContent({
            hide: (afterClose = () => {}) => void dialogStack.run(id, { name: '', afterClose }),
          })}
        </DialogBox>
      </CenteredWindow>
    </LayerView>
  );
}

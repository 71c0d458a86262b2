import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { useSyncExternalStore } from 'react';
import { KeyboardAvoidingView, Pressable, View } from 'react-native';
import { type DialogRecord, dialogStack } from './dialogStack';

/** Draws the dialogs above everything else. Those under the newest keep their state out of sight. */
export function Dialog() {
  const dialogs = useSyncExternalStore(dialogStack.subscribe, dialogStack.getState);
  return dialogs.map((dialog, position) => (
    <View key={dialog.id} style={[styles.window, position > 0 && styles.covered]} accessibilityViewIsModal>
      <DialogWindow dialog={dialog} />
    </View>
  ));
}

function DialogWindow({ dialog }: { dialog: DialogRecord }) {
  const { id, actions = [], isLoading, disableCloseOnMaskClicked } = dialog;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.centered}>
      <Pressable
        style={styles.mask}
        onPress={() => !disableCloseOnMaskClicked && dialogStack.cancel(id)}
        accessibilityLabel="关闭"
      />
      <View style={[styles.box, dialog.wrapperStyle]}>
        <View style={[styles.body, dialog.bodyStyle]}>
          {dialog.renderContent({ hide: () => dialogStack.close(id) })}
        </View>
        {actions.length > 0 && (
          <View style={styles.actions}>
            {actions.map((action, position) => (
              <TouchableOpacity
                key={action.name}
                style={[styles.action, position > 0 && styles.actionBorder, isLoading && styles.loading]}
                onPress={() => dialogStack.run(id, action)}
              >
                <Text style={[styles.actionText, action.primary && styles.primaryText]}>{action.name}</Text>
              </TouchableOpacity>
            ))}
          </View>
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

const styles = createStyles({
  window: fill,
  covered: { display: 'none' },
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mask: { ...fill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  box: { backgroundColor: theme.white, borderRadius: theme.radius_sm, overflow: 'hidden' },
  body: { width: 300, paddingVertical: 24, paddingHorizontal: 8 },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderColor: theme.border_color_base },
  action: { flex: 1 },
  actionBorder: { borderLeftWidth: 1, borderColor: theme.border_color_base },
  loading: { opacity: 0.6 },
  actionText: {
    textAlign: 'center',
    lineHeight: 50,
    fontSize: 16,
    fontWeight: '400',
    color: theme.color_text_secondary,
  },
  primaryText: { color: theme.color_primary },
});

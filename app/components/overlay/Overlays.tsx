import { Dialog } from 'app/components/dialog/Dialog';
import { ToastHost } from 'app/components/overlay/Toast';
import { SheetHost } from 'app/components/sheet/SheetHost';
import { StyleSheet, View } from 'react-native';
import { DoubleTapBlocker } from './DoubleTapBlocker';
import { ModalHost } from './ModalHost';

/**
 * Everything on top of the screens: sheets, modals and dialogs in the order in which they have opened, and above them
 * the toasts.
 */
export const Overlays = () => (
  <>
    {/* Without `collapsable={false}`, Android removes this view, and the overlays would cover the toasts. */}
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none" collapsable={false} testID="overlays">
      <SheetHost />
      <ModalHost />
      <Dialog />
    </View>
    <DoubleTapBlocker />
    <ToastHost />
  </>
);

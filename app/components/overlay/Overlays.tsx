import { Dialog } from 'app/components/dialog/Dialog';
import { ToastHost } from 'app/components/overlay/Toast';
import { SheetHost } from 'app/components/sheet/SheetHost';
import { StyleSheet, View } from 'react-native';
import { DoubleTapBlocker } from './DoubleTapBlocker';
import { ModalHost } from './ModalHost';

/** All that lies over the screens: sheets, modals and dialogs in the order in which they opened, and the short messages. */
export const Overlays = () => (
  <>
    {/* Android would leave this view out, and lay all that has a height of its own over the messages. */}
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none" collapsable={false} testID="overlays">
      <SheetHost />
      <ModalHost />
      <Dialog />
    </View>
    <DoubleTapBlocker />
    <ToastHost />
  </>
);

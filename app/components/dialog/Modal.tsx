import { DialogBox } from 'app/components/dialog/DialogBox';
import { useBlockingAction } from 'app/components/dialog/useBlockingAction';
import { CenteredWindow } from 'app/components/overlay/CenteredWindow';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Text } from '../kit/Text';
import { RNModal } from '../overlay/RNModal';

export interface ModalProps {
  visible: boolean;
  title?: ReactNode;
  children?: ReactNode;
  /** The buttons below the content. They don't close the modal; set `visible` to false for that. */
  footer?: { text: string; primary?: boolean; onPress?: () => unknown }[];
  /** Calls `onClose` when the user taps outside of the box or presses the back button. By default false. */
  maskClosable?: boolean;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/**
 * A dialog that is open while `visible` is true. If you open a dialog from an event handler, `showDialog` is simpler.
 */
export function Modal({
  visible,
  title,
  children,
  footer = [],
  maskClosable = false,
  onClose,
  style,
  bodyStyle,
}: ModalProps) {
  const { isLoading, run } = useBlockingAction();
  const close = maskClosable && !isLoading ? onClose : undefined;
  return (
    <RNModal visible={visible} animationType="fade" onRequestClose={close}>
      <CenteredWindow onMaskPress={close}>
        <DialogBox
          style={style}
          bodyStyle={bodyStyle}
          isLoading={isLoading}
          buttons={footer.map(({ text, onPress, ...button }) => ({
            ...button,
            name: text,
            onPress: () => run(onPress),
          }))}
        >
          {title !== undefined && <Text style={styles.title}>{title}</Text>}
          {children}
        </DialogBox>
      </CenteredWindow>
    </RNModal>
  );
}

const styles = createStyles({
  title: { ...font.headline, marginBottom: space.md, textAlign: 'center' },
});

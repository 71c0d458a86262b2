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
  /** The buttons below the content. They close nothing by themselves. */
  footer?: { text: string; primary?: boolean; onPress?: () => unknown }[];
  /** A tap beside the box closes it; the back key does too. */
  maskClosable?: boolean;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** A box in the middle of the dimmed window, shown while its owner says so. */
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

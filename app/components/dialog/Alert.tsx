import { Modal } from 'app/components/dialog/Modal';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface AlertProps {
  visible?: boolean;
  children?: ReactNode;
  bodyStyle?: StyleProp<ViewStyle>;
  noBtn?: boolean;
  noCancelBtn?: boolean;
  noConfirmBtn?: boolean;
  pressCancel?: () => unknown;
  pressConfirm?: () => unknown;
}

/** A dialog with your own content and the buttons "取消" and "确定". It stays open until `visible` becomes false. */
export function Alert({
  visible = false,
  children,
  bodyStyle,
  noBtn = false,
  noCancelBtn = false,
  noConfirmBtn = false,
  pressCancel,
  pressConfirm,
}: AlertProps) {
  const cancel = { text: '取消', onPress: pressCancel };
  const confirm = { text: '确定', primary: true, onPress: pressConfirm };
  const footer = [...(noBtn || noCancelBtn ? [] : [cancel]), ...(noBtn || noConfirmBtn ? [] : [confirm])];
  return (
    <Modal visible={visible} bodyStyle={bodyStyle} footer={footer}>
      {children}
    </Modal>
  );
}

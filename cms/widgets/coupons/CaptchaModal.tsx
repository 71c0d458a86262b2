import { Modal } from 'app/components/dialog/Modal';
import { type CaptchaHandle, CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { useRef, useState } from 'react';
import { View } from 'react-native';

interface CaptchaModalProps {
  /** If this resolves to false, the dialog loads a new captcha. */
  onConfirm: (captcha: string) => Promise<boolean>;
  onClose: () => void;
}

const LENGTH = 4;

export function CaptchaModal({ onConfirm, onClose }: CaptchaModalProps) {
  const [typed, setTyped] = useState('');
  const image = useRef<CaptchaHandle>(null);
  const confirm = async () => {
    if (typed.length !== LENGTH) return Toast.info('请输入正确的验证码', 1);
    if (await onConfirm(typed)) return undefined;
    setTyped('');
    return image.current?.refreshCaptcha();
  };
  return (
    <Modal
      visible
      title="请输入图形验证码"
      footer={[
        { text: '取消', onPress: onClose },
        { text: '确认领取', primary: true, onPress: confirm },
      ]}
    >
      <View style={styles.row}>
        <ControlledTextInput
          value={typed}
          onChange={setTyped}
          placeholder="请输入图片验证码"
          style={styles.input}
        />
        <CaptchaImageContainer ref={image} />
      </View>
    </Modal>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', ...getBorderStyle() },
  input: { flex: 1, minWidth: 0, height: 44 },
});

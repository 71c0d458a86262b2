import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { CodeCamera } from 'app/core/device/CodeCamera';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { confirmPcLogin } from 'app/services/user';
import { View } from 'react-native';
import { QrLoginConfirm } from './QrLoginConfirm';
import { ScanFrame } from './ScanFrame';
import { useScanner } from './useScanner';

/** Scans codes. The code for a login on a computer has to be confirmed; all others open as links. */
export default function Camera({ navigation, routeKey }: ScreenProps) {
  const { isRunning, onCode, isTorchOn, setTorchOn, pcLogin = '', endPcLogin } = useScanner(routeKey);

  const confirm = async () => {
    try {
      await confirmPcLogin(pcLogin);
      endPcLogin();
      navigation.goBack();
    } catch (error) {
      const isLoggedOut = error instanceof RequestError && error.status === 401;
      Toast.info(isLoggedOut ? '用户未登录' : getErrorMessage(error), 1);
      if (!isLoggedOut) return;
      endPcLogin();
      await navigation.navigate('Login', { operation: 'goBack' });
    }
  };
  return (
    <Screen headerTitle="扫一扫" style={styles.screen}>
      <View style={styles.preview}>
        {isRunning && <CodeCamera isTorchOn={isTorchOn} onCode={onCode} />}
        <ScanFrame isRunning={isRunning} />
        <View style={styles.below}>
          <Text style={styles.hint}>将条码/二维码放入框内，即可自动扫描</Text>
          <TouchableOpacity
            style={[styles.torch, !isTorchOn && styles.off]}
            accessibilityLabel={isTorchOn ? '关灯' : '开灯'}
            onPress={() => setTorchOn(!isTorchOn)}
          >
            <Svg type="kaideng" width={36} height={36} />
          </TouchableOpacity>
        </View>
      </View>
      <QrLoginConfirm visible={pcLogin !== ''} onConfirm={confirm} onCancel={endPcLogin} />
    </Screen>
  );
}

const styles = createStyles({
  screen: { backgroundColor: colors.black },
  preview: { flex: 1 },
  below: { flex: 1, alignItems: 'center', backgroundColor: colors.maskPale },
  hint: { marginTop: space.lg, color: colors.white },
  torch: { marginTop: 80, borderRadius: 18 },
  off: { opacity: 0.5 },
});

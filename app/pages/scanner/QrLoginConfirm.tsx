import { FullButton } from 'app/components/kit/FullButton';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { images } from 'app/images/index';
import { View } from 'react-native';

interface QrLoginConfirmProps {
  visible: boolean;
  onConfirm: () => unknown;
  onCancel: () => void;
}

/** Asks users to confirm that they are the one who is logging in on the computer. */
export const QrLoginConfirm = ({ visible, onConfirm, onCancel }: QrLoginConfirmProps) => (
  <RNModal visible={visible} animationType="slide" onRequestClose={onCancel}>
    <View style={styles.page}>
      <Image source={images['qrcode-login']} isNoDefault style={styles.image} />
      <Text style={styles.title}>扫码登录确认</Text>
      <Text numberOfLines={2} style={styles.notice}>
        为确保您账户的安全，请确认是您本人操作。
      </Text>
      <FullButton text="确认登录PC" style={styles.confirm} onPress={onConfirm} />
      <TouchableOpacity style={styles.cancel} onPress={onCancel}>
        <Text style={styles.cancelText}>取消</Text>
      </TouchableOpacity>
    </View>
  </RNModal>
);

const styles = createStyles({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xl,
    backgroundColor: colors.white,
  },
  image: { width: 148, height: 148 },
  title: { ...font.headline, marginTop: space.xl },
  notice: { marginTop: space.sm, textAlign: 'center', color: colors.inkSoft },
  confirm: { alignSelf: 'stretch', height: 42, marginTop: space.xxl, borderRadius: theme.radius_sm },
  cancel: { alignSelf: 'stretch', height: 44, alignItems: 'center', justifyContent: 'center' },
  cancelText: { color: colors.inkSoft },
});

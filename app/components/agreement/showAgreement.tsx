import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import { AgreementTypeMap } from 'app/domain/agreement';
import { useWindowDimensions, View } from 'react-native';
import { AgreementView } from './AgreementView';
import { showLawProtocols, showPrivateProtocols, showRegisterProtocols } from './showProtocols';

const WIDTH = 300;
/** Delay before the dialog closes, so that the screen below it has closed first. */
const CANCEL_MS = 200;

const links = [
  { name: '《注册协议》', open: showRegisterProtocols },
  { name: '《隐私政策》', open: showPrivateProtocols },
  { name: '《法律声明》', open: showLawProtocols },
];

interface ConsentProps {
  isRegister: boolean;
  onCancel: () => void;
  onConfirm: () => void;
}

function Consent({ isRegister, onCancel, onConfirm }: ConsentProps) {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.panel, { height: height * 0.6 }]} accessibilityViewIsModal>
      <Text style={styles.title}>{isRegister ? '注册协议' : '用户协议'}</Text>
      <AgreementView
        type={AgreementTypeMap.UserAgreement}
        forView
        noButton
        noTitle
        width={WIDTH}
        paddingHorizontal={16}
      />
      <View style={styles.hint}>
        <Text style={font.note}>点击同意并接受即表示您已阅读了解并同意</Text>
        <View style={styles.links}>
          {links.map(({ name, open }) => (
            <TouchableOpacity
              key={name}
              activeOpacity={0.6}
              hitSlop={8}
              accessibilityRole="link"
              onPress={open}
            >
              <Text style={styles.link}>{name}</Text>
            </TouchableOpacity>
          ))}
        </View>
      </View>
      <View style={styles.buttons}>
        <TouchableOpacity style={styles.button} onPress={onCancel}>
          <Text style={styles.cancel}>取消</Text>
        </TouchableOpacity>
        <TouchableOpacity style={[styles.button, styles.accept]} onPress={onConfirm}>
          <Text style={styles.acceptText}>同意并接受</Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * Asks for consent to the agreements. The back button closes the screen below instead of the dialog, and that screen
 * asks again when the user returns. To keep the dialog open because the user can't continue without consent, return
 * "stays" from `onCancel`.
 */
export const showAgreement = (onCancel: () => unknown, onConfirm: () => void, isRegister = false) =>
  showModalQueue({
    center: true,
    ignoreBackKey: true,
    renderContent: ({ hide }) => (
      <Consent
        isRegister={isRegister}
        onCancel={() => {
          if (onCancel() !== 'stays') setTimeout(hide, CANCEL_MS);
        }}
        onConfirm={() => {
          onConfirm();
          hide();
        }}
      />
    ),
  });

const styles = createStyles({
  panel: { width: WIDTH, borderRadius: theme.radius_xs, backgroundColor: colors.white, overflow: 'hidden' },
  title: { ...font.headline, paddingVertical: 16, textAlign: 'center' },
  hint: {
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopWidth: 2,
    borderBottomWidth: 1,
    borderColor: colors.shadow,
  },
  links: { flexDirection: 'row', gap: 12 },
  link: { ...font.small, color: colors.accent, textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 48 },
  cancel: { fontSize: 16, color: colors.inkSoft },
  accept: { backgroundColor: colors.red },
  acceptText: { fontSize: 16, fontWeight: '400', color: colors.white },
});

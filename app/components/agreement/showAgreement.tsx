import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { AgreementTypeMap } from 'app/records/agreement';
import { useWindowDimensions, View } from 'react-native';
import { AgreementView } from './AgreementView';
import { showLawProtocols, showPrivateProtocols, showRegisterProtocols } from './protocols';

const WIDTH = 300;
/** Whoever leaves the screen sees it go before the dialog does. */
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
        <Text style={styles.hintText}>点击同意并接受即表示您已阅读了解并同意</Text>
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

/** Asks for the consent to the mall's agreements. The back key stays with the screen, which asks again when it returns. */
export const showAgreement = (onCancel: () => void, onConfirm: () => void, isRegister = false) =>
  showModalQueue({
    center: true,
    leavesBackKey: true,
    renderContent: ({ hide }) => (
      <Consent
        isRegister={isRegister}
        onCancel={() => {
          onCancel();
          setTimeout(hide, CANCEL_MS);
        }}
        onConfirm={() => {
          onConfirm();
          hide();
        }}
      />
    ),
  });

const styles = createStyles({
  panel: { width: WIDTH, borderRadius: theme.radius_xs, backgroundColor: theme.white, overflow: 'hidden' },
  title: {
    paddingVertical: 16,
    fontSize: 18,
    fontWeight: '500',
    textAlign: 'center',
    color: theme.color_text_black,
  },
  hint: {
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopWidth: 2,
    borderBottomWidth: 1,
    borderColor: theme.border_color_grey_opacity,
  },
  hintText: { fontSize: 12, color: theme.color_text_secondary },
  links: { flexDirection: 'row', gap: 12 },
  link: { fontSize: 12, fontWeight: '400', color: theme.color_link, textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 48 },
  cancel: { fontSize: 16, color: theme.color_text_secondary },
  accept: { backgroundColor: theme.red },
  acceptText: { fontSize: 16, fontWeight: '400', color: theme.white },
});

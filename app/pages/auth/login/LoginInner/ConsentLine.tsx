import {
  showLawProtocols,
  showPrivateProtocols,
  showRegisterProtocols,
} from 'app/components/agreement/showProtocols';
import { Checkbox } from 'app/components/kit/Checkbox';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface ConsentLineProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
}

const agreements = [
  { name: '《注册协议》', show: showRegisterProtocols },
  { name: '《隐私政策》', show: showPrivateProtocols },
  { name: '《法律声明》', show: showLawProtocols },
];
const LINK_SLOP = { top: 4, bottom: 12 };

/** Checkbox for accepting the agreements, with a link to each of them. */
export const ConsentLine = ({ checked, onChange }: ConsentLineProps) => (
  <View style={styles.line}>
    <Checkbox checked={checked} onChange={onChange} accessibilityLabel="同意协议" />
    <View style={styles.texts}>
      <Text style={font.note} onPress={() => onChange(!checked)}>
        您已阅读了解并同意
      </Text>
      <View style={styles.links}>
        {agreements.map(({ name, show }, index) => (
          <View key={name} style={styles.links}>
            <TouchableOpacity
              style={styles.agreement}
              hitSlop={LINK_SLOP}
              onPress={show}
              accessibilityRole="link"
            >
              <Text style={styles.link}>{name}</Text>
            </TouchableOpacity>
            <Text style={font.note}>{index < agreements.length - 1 ? '、' : '。'}</Text>
          </View>
        ))}
      </View>
    </View>
  </View>
);

const styles = createStyles({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: 36,
    paddingBottom: 36,
    paddingTop: space.sm,
  },
  texts: { flex: 1 },
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  agreement: { paddingVertical: space.xs },
  link: { ...font.note, color: colors.ink, textDecorationLine: 'underline' },
});

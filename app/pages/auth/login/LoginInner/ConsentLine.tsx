import {
  showLawProtocols,
  showPrivateProtocols,
  showRegisterProtocols,
} from 'app/components/agreement/showProtocols';
import { Checkbox } from 'app/components/kit/Checkbox';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface ConsentLineProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** The check box of the agreements, each of which opens at a tap. */
export const ConsentLine = ({ checked, onChange }: ConsentLineProps) => (
  <View style={styles.line}>
    <Checkbox checked={checked} onChange={onChange} accessibilityLabel="同意协议" />
    <Text numberOfLines={0} style={styles.text}>
      <Text onPress={() => onChange(!checked)}>{'您已阅读了解并同意\n'}</Text>
      <Text style={styles.link} onPress={showRegisterProtocols}>
        《注册协议》
      </Text>
      、
      <Text style={styles.link} onPress={showPrivateProtocols}>
        《隐私政策》
      </Text>
      、
      <Text style={styles.link} onPress={showLawProtocols}>
        《法律声明》
      </Text>
      。
    </Text>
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
  text: { ...font.note, flex: 1 },
  link: { color: colors.ink, textDecorationLine: 'underline' },
});

import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { View } from 'react-native';

interface AccountLink {
  text: string;
  onPress: () => unknown;
}

/** Links from an account form to other ones, such as "forgot password". */
export const AccountLinks = ({ links }: { links: AccountLink[] }) => (
  <View style={styles.links}>
    {links.map(({ text, onPress }) => (
      <TouchableOpacity key={text} hitSlop={space.md} onPress={onPress} accessibilityRole="link">
        <Text style={font.note}>{text}</Text>
      </TouchableOpacity>
    ))}
  </View>
);

const styles = createStyles({
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space.md },
});

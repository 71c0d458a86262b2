/*
 * Draws a bar, 44 high, whose only button opens the user's settings.
 */
import { Svg } from 'app/components/kit/Svg';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { View } from 'react-native';

/** The buttons over the header of the user's own pages. */
export function UserHeaderNavbar() {
  // Nothing is read from the store here, so the button looks the same for guests and members.
  const { navigate } = useNavigation();
  // The icon is only 20 wide, so `hitSlop` makes taps just outside it count as well.
  return (
    <View style={styles.bar}>
      <TouchableOpacity hitSlop={space.md} onPress={() => navigate('UserSetting')} accessibilityLabel="设置">
        <Svg type="shezhi" width={20} height={20} newfill={colors.white} autoDetectFill />
      </TouchableOpacity>
    </View>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: 44,
    paddingHorizontal: space.lg,
  },
});

import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from './Text';

const MAX_COUNT = 99;

interface CountBadgeProps {
  /** A number, or a short text such as "i". Shows nothing if it is 0 or omitted, and "99+" for larger numbers. */
  count?: number | string;
  /** Position of the badge on the icon. */
  style: StyleProp<ViewStyle>;
}

/** A red badge on an icon, for example with the number of unread messages. */
export const CountBadge = ({ count, style }: CountBadgeProps) =>
  !!count && (
    <View style={[styles.badge, style]}>
      <Text style={styles.count}>{Number(count) > MAX_COUNT ? `${MAX_COUNT}+` : count}</Text>
    </View>
  );

const styles = createStyles({
  badge: {
    position: 'absolute',
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: 8,
    backgroundColor: colors.red,
  },
  count: { ...font.tag, color: colors.white },
});

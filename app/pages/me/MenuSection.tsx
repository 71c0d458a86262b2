import { Arrow } from 'app/components/kit/Arrow';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface MenuSectionProps {
  title: string;
  /** At the right of the title. */
  more?: { text: string; onPress: () => unknown };
  /** Its `MenuCell`s. */
  children: ReactNode;
  /** Under the cells. */
  footer?: ReactNode;
}

/** A card of the user's tab with ways to other screens. */
export const MenuSection = ({ title, more, children, footer }: MenuSectionProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {more && (
        <TouchableOpacity style={styles.more} hitSlop={space.sm} onPress={more.onPress}>
          <Text style={font.note}>{more.text}</Text>
          <Arrow />
        </TouchableOpacity>
      )}
    </View>
    <View style={styles.cells}>{children}</View>
    {footer}
  </View>
);

interface MenuCellProps {
  title: string;
  icon: SvgType;
  /** How many wait there; a text stands as it is. */
  badge?: number | string;
  onPress: () => unknown;
}

const MOST = 99;

/** One way on; without a mobile number it leads to the login. */
export function MenuCell({ title, icon, badge, onPress }: MenuCellProps) {
  const { navigate } = useNavigation();
  const hasMobile = useAppState(({ user }) => !!user.userInfo.mobile);
  return (
    <TouchableOpacity style={styles.cell} onPress={hasMobile ? onPress : () => navigate('Login')}>
      <View>
        <Svg type={icon} width={26} height={26} />
        {!!badge && (
          <View style={styles.badge}>
            <Text style={styles.count}>{Number(badge) > MOST ? `${MOST}+` : badge}</Text>
          </View>
        )}
      </View>
      <Text style={font.small}>{title}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  card: {
    marginBottom: space.sm,
    marginHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: space.md },
  title: { ...font.heading, flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flex: 1, alignItems: 'center', gap: space.sm, paddingTop: space.sm, paddingBottom: space.lg },
  badge: {
    position: 'absolute',
    top: -6,
    left: 16,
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

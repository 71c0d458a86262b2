import { CountBadge } from 'app/components/kit/CountBadge';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { CardPanel } from './CardPanel';

interface MenuCellProps {
  title: string;
  icon: SvgType;
  /** How many wait there; a text stands as it is. */
  badge?: number | string;
  onPress: () => unknown;
}

interface MenuSectionProps {
  title: string;
  /** At the right of the title. */
  more?: { text: string; onPress: () => unknown };
  cells: MenuCellProps[];
  /** All cells stand in one row, in place of four in each. */
  inline?: boolean;
  /** Under the cells. */
  footer?: ReactNode;
}

/** A card of the user's tab with ways to other screens. */
export const MenuSection = ({ title, more, cells, inline, footer }: MenuSectionProps) => (
  <CardPanel title={title} link={more}>
    <View style={styles.cells}>
      {cells.map((cell) => (
        <View key={cell.title} style={inline ? styles.inline : styles.quarter}>
          <MenuCell {...cell} />
        </View>
      ))}
    </View>
    {footer}
  </CardPanel>
);

/** Where it leads may be another function at each drawing; what it shows seldom changes. */
const MenuCell = ({ onPress, ...shown }: MenuCellProps) => (
  <CellFace {...shown} {...useStableCallbacks({ onPress })} />
);

const CellFace = memo(({ title, icon, badge, onPress }: MenuCellProps) => (
  <TouchableOpacity style={styles.cell} onPress={onPress}>
    <View>
      <Svg type={icon} width={26} height={26} />
      <CountBadge count={badge} style={styles.badge} />
    </View>
    <Text allowFontScaling numberOfLines={2} style={styles.title}>
      {title}
    </Text>
  </TouchableOpacity>
));

const styles = createStyles({
  cells: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.xs },
  quarter: { width: '25%' },
  /** What is left beside the titles is shared equally. */
  inline: { flexGrow: 1 },
  /** A long title reaches into the room that its neighbours leave. */
  cell: {
    alignItems: 'center',
    gap: space.sm,
    marginHorizontal: -space.xs,
    paddingTop: space.sm,
    paddingBottom: space.lg,
  },
  badge: { top: -6, left: 16 },
  title: { ...font.small, textAlign: 'center' },
});

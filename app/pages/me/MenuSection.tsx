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
  /** The number of pending items, or a text that is shown as it is. */
  badge?: number | string;
  onPress: () => unknown;
}

interface MenuSectionProps {
  title: string;
  /** Shown at the right end of the title's line. */
  more?: { text: string; onPress: () => unknown };
  cells: MenuCellProps[];
  /** Puts all cells into one row. By default, each row has four. */
  inline?: boolean;
  /** Shown below the cells. */
  footer?: ReactNode;
}

/** A card on the Me tab with links to other screens. */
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

/** Passes a stable `onPress` to the memoized cell, so that it re-renders only if its content changes. */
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
  /** Distributes the free space equally between the cells. */
  inline: { flexGrow: 1 },
  /** Lets a long title extend into the free space of its neighbors. */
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

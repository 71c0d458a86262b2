import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { SeckillShow } from 'app/domain/flashSale';
import { ScrollView } from 'react-native';

interface SaleTabsProps {
  sales: readonly SeckillShow[];
  activeTime: number;
  onSelect: (time: number) => void;
}

/** Tabs for the flash sales of the day, labeled with their start times. */
export const SaleTabs = ({ sales, activeTime, onSelect }: SaleTabsProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} accessibilityRole="tablist">
    {sales.map(({ time, isCurrent }) => {
      const isActive = time === activeTime;
      return (
        <TouchableOpacity
          key={time}
          style={[styles.tab, isActive && styles.active]}
          accessibilityRole="tab"
          aria-selected={isActive}
          onPress={() => onSelect(time)}
        >
          <Text style={[font.title, styles.text, isActive && styles.activeText]}>
            {formatDate(time, 'HH:mm')}
          </Text>
          <Text style={[font.small, styles.text, isActive && styles.activeText]}>
            {isCurrent ? '抢购中' : '即将开始'}
          </Text>
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

const styles = createStyles({
  tab: {
    width: 95,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.outline,
  },
  active: { backgroundColor: colors.red },
  text: { color: colors.ink },
  activeText: { color: colors.white },
});

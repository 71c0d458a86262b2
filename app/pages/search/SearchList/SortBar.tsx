import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';
import { getNextSort, isCurrentTab, PRICE_DOWN, PRICE_UP, sortTabs } from './query';

interface SortBarProps {
  sort?: string;
  onSort: (sort: string) => unknown;
  onFilter: () => unknown;
}

export const SortBar = ({ sort, onSort, onFilter }: SortBarProps) => (
  <View style={styles.bar}>
    {sortTabs.map((tab) => {
      const isCurrent = isCurrentTab(tab, sort);
      const isReversible = tab.sorts.length > 1;
      return (
        <TouchableOpacity
          key={tab.label}
          style={[styles.tab, isReversible && styles.divided]}
          accessibilityRole="radio"
          aria-checked={isCurrent}
          onPress={() => {
            if (!isCurrent || isReversible) return onSort(getNextSort(tab, sort));
          }}
        >
          <Text style={isCurrent ? styles.current : styles.text}>{tab.label}</Text>
          {isReversible && (
            <View>
              <Arrow type="shang" isCurrent={sort === PRICE_UP} />
              <Arrow type="xia" isCurrent={sort === PRICE_DOWN} />
            </View>
          )}
        </TouchableOpacity>
      );
    })}
    <TouchableOpacity style={styles.tab} onPress={onFilter}>
      <Text style={styles.text}>筛选</Text>
    </TouchableOpacity>
  </View>
);

const Arrow = ({ type, isCurrent }: { type: 'shang' | 'xia'; isCurrent: boolean }) => (
  <Iconfont type={type} size={8} color={isCurrent ? colors.ink : colors.outline} />
);

const styles = createStyles({
  bar: { flexDirection: 'row', height: 36, backgroundColor: colors.white, ...getBorderStyle() },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
  divided: getBorderStyle('right'),
  text: { color: colors.inkFaint },
  current: { fontWeight: '500' },
});

import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { LoadErrorRow } from 'app/components/list/PageFooter';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { Region } from 'app/domain/address';
import { useRef } from 'react';
import { ActivityIndicator, ScrollView } from 'react-native';
import type { Regions } from './useRegions';

const ROW_HEIGHT = 44;
/** How many rows stay visible above the selected one. */
const ROWS_ABOVE = 2;

interface RegionListProps {
  regions: Regions;
  selectedName?: string;
  onSelect: (region: Region) => void;
  onRetry: () => void;
}

export function RegionList({ regions, selectedName, onSelect, onRetry }: RegionListProps) {
  const scroller = useRef<ScrollView>(null);
  if (regions === 'loading') return <ActivityIndicator style={styles.loading} color={colors.accent} />;
  if (regions === 'failed') return <LoadErrorRow onRetry={onRetry} />;
  const selectedRow = regions.findIndex(({ name }) => name === selectedName);
  const showSelected = () =>
    scroller.current?.scrollTo({ y: Math.max(0, selectedRow - ROWS_ABOVE) * ROW_HEIGHT, animated: false });
  return (
    <ScrollView ref={scroller} onLayout={showSelected}>
      {regions.map((region) => {
        const isSelected = region.name === selectedName;
        return (
          <TouchableOpacity
            key={region.id}
            style={styles.row}
            onPress={() => onSelect(region)}
            accessibilityRole="radio"
            aria-checked={isSelected}
          >
            <Text style={isSelected && styles.selected}>{region.name}</Text>
            {isSelected && <Iconfont type="tick" size={16} color={colors.accent} />}
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = createStyles({
  loading: { paddingVertical: space.xl },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  selected: { color: colors.accent, fontWeight: '500' },
});

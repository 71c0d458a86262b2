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
  chosenName?: string;
  onChoose: (region: Region) => void;
  onRetry: () => void;
}

export function RegionList({ regions, chosenName, onChoose, onRetry }: RegionListProps) {
  const scroller = useRef<ScrollView>(null);
  if (regions === 'loading') return <ActivityIndicator style={styles.loading} color={colors.accent} />;
  if (regions === 'failed') return <LoadErrorRow onRetry={onRetry} />;
  const chosenRow = regions.findIndex(({ name }) => name === chosenName);
  const showChosen = () =>
    scroller.current?.scrollTo({ y: Math.max(0, chosenRow - ROWS_ABOVE) * ROW_HEIGHT, animated: false });
  return (
    <ScrollView ref={scroller} onLayout={showChosen}>
      {regions.map((region) => {
        const isChosen = region.name === chosenName;
        return (
          <TouchableOpacity
            key={region.id}
            style={styles.row}
            onPress={() => onChoose(region)}
            accessibilityRole="radio"
            aria-checked={isChosen}
          >
            <Text style={isChosen && styles.chosen}>{region.name}</Text>
            {isChosen && <Iconfont type="tick" size={16} color={colors.accent} />}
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
  chosen: { color: colors.accent, fontWeight: '500' },
});

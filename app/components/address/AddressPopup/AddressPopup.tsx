import { Text } from 'app/components/kit/Text';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { Region } from 'app/domain/address';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SheetFrame } from '../../sheet/SheetFrame';
import { LevelTabs } from './LevelTabs';
import { RegionList } from './RegionList';
import { type RegionSource, useRegions } from './useRegions';

interface AddressPopupProps extends RegionSource {
  title?: string;
  /** How many levels the user has to select. A region without subregions ends the selection earlier. */
  level?: number;
  /** The levels that the user can change, counted from 1. */
  changeLevels?: readonly number[];
  /** Names of the current region, from the province down. `cityIds` has their IDs. */
  cityNames?: readonly string[];
  cityIds?: readonly Id[];
  /** The level that is open at first, counted from 0. */
  currentLevel?: number;
  /** The provinces, if they are already loaded. */
  cityData?: readonly Region[];
  /** Shows `locationCity`, the city where the device is. */
  showLocationCity?: boolean;
  locationCity?: string;
  style?: StyleProp<ViewStyle>;
  onClose?: () => void;
  returnCityInfo: (names: string[], ids: Id[]) => void;
}

/** Bottom sheet for selecting a region, level by level. */
export function AddressPopup({
  title = '配送至',
  level = theme.address_level,
  changeLevels = [1, 2, 3],
  cityNames = [],
  cityIds = [],
  currentLevel = 0,
  cityData,
  showLocationCity = false,
  locationCity,
  style,
  onClose,
  returnCityInfo,
  ...source
}: AddressPopupProps) {
  const [selected, setSelected] = useState(() =>
    cityNames.map((name, index) => ({ name, id: cityIds[index] })),
  );
  const [tab, setTab] = useState(currentLevel);
  const [hasJustSelected, setJustSelected] = useState(false);
  const parentId = selected[tab - 1]?.id;
  const regions = useRegions(source, cityData, parentId);
  const regionsBelow = regions.getRegionsBelow(parentId);

  const open = (index: number, levels = selected) => {
    setTab(index);
    void regions.load(levels[index - 1]?.id);
  };
  const choose = (region: Region) => {
    const levels = [...selected.slice(0, tab), region];
    setSelected(levels);
    setJustSelected(true);
    if (levels.length < level) open(levels.length, levels);
  };

  const hasNoneBelow = Array.isArray(regionsBelow) && regionsBelow.length === 0;
  const isComplete = hasJustSelected && (selected.length >= level || hasNoneBelow);
  useEffect(() => {
    if (!isComplete) return;
    setJustSelected(false);
    Popup.hide(() =>
      returnCityInfo(
        selected.map(({ name }) => name),
        selected.map(({ id }) => id),
      ),
    );
  });

  return (
    <SheetFrame title={title} onClose={onClose} style={style}>
      {showLocationCity && (
        <View style={styles.location}>
          <Text style={styles.locationText}>定位城市：{locationCity}</Text>
        </View>
      )}
      <LevelTabs
        names={selected.map(({ name }) => name)}
        level={level}
        changeLevels={changeLevels}
        current={tab}
        onChange={(index) => {
          setJustSelected(false);
          open(index);
        }}
      />
      <RegionList
        key={parentId}
        regions={regionsBelow}
        selectedName={selected[tab]?.name}
        onSelect={choose}
        onRetry={() => regions.load(parentId)}
      />
    </SheetFrame>
  );
}

const styles = createStyles({
  location: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: space.lg,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  locationText: { color: colors.greenDark },
});

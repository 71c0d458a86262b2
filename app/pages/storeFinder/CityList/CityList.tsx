import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { SearchInput, type SearchInputHandle } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { type Id, sameId } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useMemo, useRef, useState } from 'react';
import { FlatList, ScrollView, View } from 'react-native';
import type { Params } from '../NearbyStores';
import { QINGDAO, removeCitySuffix } from '../useStoreCity';
import { type City, type CityGroup, findCities, groupCities } from './cities';

const CURRENT_CITY_LABEL = '定';
const ROW_HEIGHT = 44;
const LETTER_HEIGHT = 32;
/** Height of the row with the current city, and of the title above it. */
const HEADER_HEIGHT = LETTER_HEIGHT + ROW_HEIGHT;

/** A row of the list: a letter as a heading, or a city. */
type ListEntry = string | City;

/**
 * Returns the rows of the list and their positions. With these, the list can jump to any letter and render only the
 * rows near the visible ones.
 */
function getListLayout(groups: CityGroup[]) {
  const rows = groups.flatMap(({ letter, cities }): ListEntry[] => [letter, ...cities]);
  let end = HEADER_HEIGHT;
  const layouts = rows.map((row, index) => {
    const length = typeof row === 'string' ? LETTER_HEIGHT : ROW_HEIGHT;
    const offset = end;
    end += length;
    return { length, offset, index };
  });
  return { rows, layouts };
}

/** Lets the user select the city whose stores are shown. */
export default function CityList({ navigation, params }: ScreenProps<Params>) {
  const { cityId = QINGDAO.cityId, cityName } = params.cityId ? params : QINGDAO;
  const request = useStoreRequest(
    { type: 'specialityStores/getCities' },
    ({ specialityStores }) => specialityStores.cities,
  );
  const { data: records } = request;
  const currentCity = records.find(({ id }) => sameId(id, cityId));
  const groups = useMemo(() => groupCities(records), [records]);
  const [typed, setTyped] = useState('');
  const found = findCities(groups, typed);
  const list = useRef<FlatList<ListEntry>>(null);
  const { rows, layouts } = useMemo(() => getListLayout(groups), [groups]);

  const scrollToLetter = (letter: string) => {
    Toast.info(letter, 1);
    list.current?.scrollToOffset({ offset: layouts[rows.indexOf(letter)]?.offset ?? 0, animated: false });
  };
  const renderCity = (id: Id, name: string) => (
    <TouchableOpacity
      key={id}
      style={styles.row}
      onPress={() => navigation.navigate('NearbyStores', { cityId: id, cityName: name })}
    >
      <Text style={font.body}>{name}</Text>
    </TouchableOpacity>
  );
  return (
    <Screen isWhite headerTitle="切换城市">
      <CitySearch typed={typed} onChange={setTyped} />
      {found.length > 0 ? (
        <ScrollView keyboardShouldPersistTaps="handled">
          {found.map(({ id, name }) => renderCity(id, name))}
        </ScrollView>
      ) : (
        <FlatList
          ref={list}
          data={rows}
          keyExtractor={(row) => (typeof row === 'string' ? row : String(row.id))}
          getItemLayout={(_, index) => layouts[index]}
          windowSize={5}
          keyboardShouldPersistTaps="handled"
          ListHeaderComponent={
            <>
              <Text style={styles.heading}>当前定位城市</Text>
              {renderCity(cityId, cityName || removeCitySuffix(currentCity?.name))}
            </>
          }
          ListEmptyComponent={<AsyncContent {...request}>{() => null}</AsyncContent>}
          renderItem={({ item: row }) =>
            typeof row === 'string' ? <Text style={styles.heading}>{row}</Text> : renderCity(row.id, row.name)
          }
        />
      )}
      {found.length === 0 && (
        <View style={styles.index} pointerEvents="box-none">
          {[CURRENT_CITY_LABEL, ...groups.map(({ letter }) => letter)].map((letter) => (
            <TouchableOpacity
              key={letter}
              style={styles.letter}
              hitSlop={{ left: 8 }}
              onPress={() => scrollToLetter(letter)}
            >
              <Text style={styles.letterText}>{letter}</Text>
            </TouchableOpacity>
          ))}
        </View>
      )}
    </Screen>
  );
}

function CitySearch({ typed, onChange }: { typed: string; onChange: (text: string) => void }) {
  const [isTyping, setTyping] = useState(false);
  const input = useRef<SearchInputHandle>(null);
  const cancel = () => {
    onChange('');
    input.current?.blur();
  };
  return (
    <SearchInput
      ref={input}
      iconLeft
      iconRight={false}
      wrapStyle={styles.search}
      onClear={() => onChange('')}
      inputProps={{
        value: typed,
        onChangeText: onChange,
        placeholder: '城市/拼音/首字母简写',
        onFocus: () => setTyping(true),
        onBlur: () => setTyping(false),
      }}
      right={
        (isTyping || typed !== '') && (
          <TouchableOpacity style={styles.cancel} onPress={cancel}>
            <Text style={font.body}>取消</Text>
          </TouchableOpacity>
        )
      }
    />
  );
}

const styles = createStyles({
  search: { height: 44, flexShrink: 0 },
  cancel: { paddingRight: space.md, paddingVertical: space.sm },
  heading: {
    ...font.aside,
    height: LETTER_HEIGHT,
    lineHeight: LETTER_HEIGHT,
    paddingHorizontal: space.md,
    backgroundColor: colors.background,
  },
  row: { height: ROW_HEIGHT, justifyContent: 'center', marginHorizontal: space.md, ...getBorderStyle() },
  /** Reaches down to the bottom of the screen, so that the letters move closer together if the window is low. */
  index: { position: 'absolute', right: 2, top: 192, bottom: 0 },
  letter: {
    width: 20,
    height: 18,
    minHeight: 14,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  letterText: { fontSize: 11, color: colors.accent },
});

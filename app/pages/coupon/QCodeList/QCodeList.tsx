import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { Tabs } from 'app/components/tabs/Tabs';
import { useAppState } from 'app/core/store/hooks';
import { couponStates } from 'app/records/coupon';
import { useState } from 'react';
import { View } from 'react-native';
import { CodeList } from './CodeList';

/** The codes of the maker's own: to shop with, or to pass on. */
export default function QCodeList() {
  const counts = useAppState(({ qCode }) => qCode.counts);
  const [active, setActive] = useState(0);
  const [opened, setOpened] = useState<readonly number[]>([0]);
  const open = (place: number) => {
    setActive(place);
    setOpened((before) => [...before, place]);
  };
  const tabs = couponStates.map(({ name }, place) => ({
    key: name,
    title: place === active && counts[place] ? `${name} (${counts[place]})` : name,
  }));
  return (
    <Screen isWhite headerTitle="Q码专享">
      <Tabs tabs={tabs} onChange={(_, place) => open(place)}>
        {couponStates.map(({ name }, place) => (
          <View key={name} style={styles.page}>
            {opened.includes(place) && <CodeList place={place} />}
          </View>
        ))}
      </Tabs>
    </Screen>
  );
}

const styles = createStyles({
  page: { flex: 1 },
});

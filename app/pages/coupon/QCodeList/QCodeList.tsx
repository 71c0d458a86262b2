import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { Tabs } from 'app/components/tabs/Tabs';
import { useAppState } from 'app/core/store/hooks';
import { couponStates } from 'app/domain/coupon';
import { useState } from 'react';
import { View } from 'react-native';
import { CodeList } from './CodeList';

/** Lists the user's Q codes (the brand's own coupon codes), to use or to give away. */
export default function QCodeList() {
  const counts = useAppState(({ qCode }) => qCode.counts);
  const [active, setActive] = useState(0);
  const [opened, setOpened] = useState<readonly number[]>([0]);
  const open = (index: number) => {
    setActive(index);
    setOpened((previous) => [...previous, index]);
  };
  const tabs = couponStates.map(({ name }, index) => ({
    key: name,
    title: index === active && counts[index] ? `${name} (${counts[index]})` : name,
  }));
  return (
    <Screen isWhite headerTitle="Q码专享">
      <Tabs tabs={tabs} onChange={(_, index) => open(index)}>
        {couponStates.map(({ name }, index) => (
          <View key={name} style={styles.page}>
            {opened.includes(index) && <CodeList tabIndex={index} />}
          </View>
        ))}
      </Tabs>
    </Screen>
  );
}

const styles = createStyles({
  page: { flex: 1 },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { ScrollTabBar } from 'app/components/tabs/ScrollTabBar';
import { Tabs } from 'app/components/tabs/Tabs';
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from './Sample';

const STATES = ['全部', '待付款', '待发货', '待收货'];
const ZONES = ['推荐', '冰箱洗衣机', '空调', '厨房电器', '生活小家电', '智能家居', '以旧换新'];

const tabs = (names: string[]) => names.map((title) => ({ key: title, title }));
const zones = (names: string[]) => names.map((text) => ({ key: text, text }));
const renderPage = (name: string) => (
  <View key={name} style={styles.page}>
    <Text>{name}</Text>
  </View>
);

export default function TabBars() {
  const [active, setActive] = useState(0);
  return (
    <>
      <Sample name="CustomTabBar">
        <CustomTabBar tabs={tabs(STATES)} activeTab={active} onTabClick={(_, index) => setActive(index)} />
      </Sample>
      <Sample name="CustomTabBar autoWidth">
        <CustomTabBar
          autoWidth
          tabs={tabs(ZONES)}
          activeTab={active}
          onTabClick={(_, index) => setActive(index)}
        />
      </Sample>
      <Sample name="Tabs" style={styles.tabs}>
        <Tabs tabs={tabs(STATES)} initialPage="待发货">
          {STATES.map(renderPage)}
        </Tabs>
      </Sample>
      <Sample name="Tabs swipeable, red" style={styles.tabs}>
        <Tabs tabs={tabs(STATES)} swipeable activeTextColor={colors.red}>
          {STATES.map(renderPage)}
        </Tabs>
      </Sample>
      <Sample name="ScrollTabBar: three tabs">
        <ScrollTabBar tabs={zones(ZONES.slice(0, 3))} />
      </Sample>
      <Sample name="ScrollTabBar: more tabs than fit">
        <ScrollTabBar tabs={zones(ZONES)} />
      </Sample>
    </>
  );
}

const styles = createStyles({
  tabs: { height: 120 },
  page: { flex: 1, padding: space.md, backgroundColor: colors.background },
});

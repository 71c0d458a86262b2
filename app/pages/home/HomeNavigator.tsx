import { createStyles } from 'app/components/style/createStyles';
import { TabPage } from 'app/components/tabs/TabPage';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { ScreenFrame } from 'app/shell/navigation/ScreenFrame';
import { useRef } from 'react';
import { View } from 'react-native';
import { HomeTabBar } from './HomeTabBar';

/** The five home tabs. Each is mounted on its first visit and stays mounted. */
export default function HomeNavigator() {
  const { index = 0, routes: tabs = [] } = useAppState(({ router }) => router.routes[0]);
  const active = tabs[index];
  const visited = useRef(new Set<string>()).current;
  const isCovered = useIsCovered();
  if (active && !isCovered) visited.add(active.key);
  return (
    <View style={styles.home}>
      <View style={styles.tabs}>
        {tabs
          .filter((tab) => visited.has(tab.key))
          .map((tab) => (
            <TabPage key={tab.key} isActive={tab === active}>
              <ScreenFrame
                routeKey={tab.key}
                routeName={tab.routeName}
                params={tab.params}
                isCovered={tab !== active}
              />
            </TabPage>
          ))}
      </View>
      <HomeTabBar />
    </View>
  );
}

const styles = createStyles({
  home: { flex: 1 },
  tabs: { flex: 1 },
});

import { createStyles } from 'app/components/style/createStyles';
import { hiddenTab } from 'app/core/navigation/hidden';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useRef } from 'react';
import { View } from 'react-native';
import { HomeTabBar } from './HomeTabBar';
import { ScreenFrame } from './ScreenFrame';

/** The five tabs. A tab is mounted when it is first seen, and stays. */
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
            <View
              key={tab.key}
              style={[styles.tab, tab !== active && hiddenTab]}
              pointerEvents={tab === active ? 'auto' : 'none'}
              aria-hidden={tab !== active}
            >
              <ScreenFrame
                routeKey={tab.key}
                routeName={tab.routeName}
                params={tab.params}
                covered={tab !== active}
              />
            </View>
          ))}
      </View>
      <HomeTabBar />
    </View>
  );
}

const styles = createStyles({
  home: { flex: 1 },
  tabs: { flex: 1 },
  tab: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});

import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

const tabs = [{ title: '物流信息' }, { title: '送装信息' }];

interface TrackingTabsProps {
  /** The installation; there are no tabs without one. */
  install?: ReactNode;
  /** The way of the goods. */
  children: ReactNode;
}

/** How the goods travel, and how they are installed. */
export function TrackingTabs({ install, children }: TrackingTabsProps) {
  const [active, setActive] = useState(0);
  if (install === undefined) return children;
  return (
    <>
      <CustomTabBar
        tabs={tabs}
        activeTab={active}
        onTabClick={(_, index) => setActive(index)}
        style={styles.bar}
      />
      <View>{active === 0 ? children : install}</View>
    </>
  );
}

const styles = createStyles({ bar: { marginBottom: space.md } });

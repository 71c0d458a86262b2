import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

const tabs = [{ title: '物流信息' }, { title: '送装信息' }];

interface TrackingTabsProps {
  /** The installation. If undefined, only the parcel's tracking is shown, without tabs. */
  install?: ReactNode;
  /** The tracking of the parcel. */
  children: ReactNode;
}

/** Tabs for the tracking of a parcel and for the installation of its items. */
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

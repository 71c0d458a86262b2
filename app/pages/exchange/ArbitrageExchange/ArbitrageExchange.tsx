import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { ScreenProps } from 'app/core/navigation/page';
import { type BackParams, useBack } from 'app/shell/road/useBack';
import { useState } from 'react';
import { View } from 'react-native';
import { CertificateList } from './CertificateList';
import { GiftOrderList } from './GiftOrderList';

export interface Params extends BackParams {
  activeKey?: 'certificate' | 'order';
}

const tabs = [
  { key: 'certificate', title: '兑换资格' },
  { key: 'order', title: '兑换记录' },
] as const;

/** The certificates that buying has brought, and the gifts that were had for them. */
export default function ArbitrageExchange({ params }: ScreenProps<Params>) {
  const [active, setActive] = useState(params.activeKey === 'order' ? 1 : 0);
  return (
    <View style={styles.screen}>
      <Header headerTitle="套购换赠品" onGoBack={useBack(params)} />
      <CustomTabBar tabs={tabs} activeTab={active} onTabClick={(_, index) => setActive(index)} />
      {active === 0 ? <CertificateList /> : <GiftOrderList />}
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });

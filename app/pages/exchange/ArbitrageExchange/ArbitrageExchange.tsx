import { Screen } from 'app/components/screen/Screen';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { type BackParams, useBack } from 'app/shell/navigation/useBack';
import { useState } from 'react';
import { CertificateList } from './CertificateList';
import { GiftOrderList } from './GiftOrderList';

export interface Params extends BackParams {
  activeKey?: 'certificate' | 'order';
}

const tabs = [
  { key: 'certificate', title: '兑换资格' },
  { key: 'order', title: '兑换记录' },
] as const;

/** The certificates that the user earned with purchases, and the gifts that they exchanged them for. */
export default function ArbitrageExchange({ params }: ScreenProps<Params>) {
  const [active, setActive] = useState(params.activeKey === 'order' ? 1 : 0);
  return (
    <Screen headerTitle="套购换赠品" onGoBack={useBack(params)}>
      <CustomTabBar tabs={tabs} activeTab={active} onTabClick={(_, index) => setActive(index)} />
      {active === 0 ? <CertificateList /> : <GiftOrderList />}
    </Screen>
  );
}

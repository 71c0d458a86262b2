import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { ScrollTabBar } from 'app/components/tabs/ScrollTabBar';
import { sameId } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { GiftZone } from 'app/domain/exchange';
import { type BackParams, useBack } from 'app/shell/navigation/useBack';
import { useState } from 'react';
import { View } from 'react-native';
import { GiftCard } from './GiftCard';
import { useClaimExchangeCode } from './useClaimExchangeCode';

export interface Params extends BackParams {
  /** A code from a link, which gives the user a certificate. */
  code?: string;
}

/** The gifts that certificates can be exchanged for, grouped by the order amount that they require. */
export default function ArbitrageList({ params }: ScreenProps<Params>) {
  const request = useStoreRequest({ type: 'arbitrage/getGradeMap' }, ({ arbitrage }) => arbitrage.giftZones);
  useClaimExchangeCode(params);
  return (
    <Screen headerTitle="赠品兑换" onGoBack={useBack(params)}>
      <AsyncContent {...request} empty={<ListEmpty onRefresh={request.refetch} />}>
        {(zones) => (
          <Zones key={zones.map(({ id }) => id).join()} zones={zones} onRefresh={request.refetch} />
        )}
      </AsyncContent>
    </Screen>
  );
}

const getZoneName = ({ text, minimum }: GiftZone) => text || `${Math.floor(minimum / 100)}元`;

const toTab = (zone: GiftZone) => ({
  key: zone.id,
  text: `${getZoneName(zone)}兑换区`,
  textComp: (
    <View style={styles.tab}>
      <Text style={font.body}>{getZoneName(zone)}</Text>
      <Text style={font.note}>兑换区</Text>
    </View>
  ),
});

function Zones({ zones, onRefresh }: { zones: readonly GiftZone[]; onRefresh: () => Promise<unknown> }) {
  const [active, setActive] = useState(zones[0].id);
  const gifts = zones.find(({ id }) => sameId(id, active))?.gifts ?? [];
  return (
    <>
      <ScrollTabBar tabs={zones.map(toTab)} onTabPress={({ key }) => setActive(key)} />
      {gifts.length === 0 ? (
        <ListEmpty onRefresh={onRefresh} />
      ) : (
        <ScrollView style={styles.gifts} refreshControl={<RefreshControl onRefresh={onRefresh} />}>
          {gifts.map(({ item }) => (
            <GiftCard key={item.id} item={item} />
          ))}
        </ScrollView>
      )}
    </>
  );
}

const styles = createStyles({
  tab: { alignItems: 'center', paddingVertical: space.sm },
  gifts: { flex: 1 },
});

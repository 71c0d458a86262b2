import { ScrollView } from 'app/components/kit/ScrollView';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { InstallOrderCard } from './InstallOrderCard';

export interface Params {
  orderId: Id;
  /** The parcel whose items are installed. */
  shipmentSerialNo: string;
  shipmentCorpCode: string;
}

/** Shows the installation of the items in a parcel. */
export default function InstallInfo({
  params: { orderId, shipmentSerialNo, shipmentCorpCode },
}: ScreenProps<Params>) {
  const request = useActionRequest(
    { type: 'order/getOrderInstallInfo', payload: { orderId, shipmentSerialNo, shipmentCorpCode } },
    { refetchOn: 'stale' },
  );
  return (
    <Screen headerTitle="送装信息">
      <AsyncContent {...request} empty={<EmptyState text="暂无送装信息" />}>
        {(orders) => (
          <ScrollView contentContainerStyle={styles.cards}>
            {orders.map((order) => (
              <InstallOrderCard key={order.installOrderNo} order={order} hideSpread />
            ))}
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  cards: { paddingBottom: space.md },
});

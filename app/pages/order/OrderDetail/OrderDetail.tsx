import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { LateSpinner } from 'app/components/kit/LateSpinner';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { type BackParams, useBack } from 'app/core/navigation/useBack';
import { useReturn } from 'app/core/navigation/useReturn';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { orderFor } from 'app/models/order';
import type { ShopOrderDetail } from 'app/records/order';
import { amountsOf, totalsOf } from 'app/records/order/amounts';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from './DetailCard';
import { LinesCard } from './LinesCard';
import { MoneyCard } from './MoneyCard';
import { OrderBar } from './OrderBar';
import { OrderNumber } from './OrderNumber';
import { PaymentCard } from './PaymentCard';
import { ReceiverCard } from './ReceiverCard';
import { ServiceCard } from './ServiceCard';
import { StatusCard } from './StatusCard';

export interface Params extends BackParams {
  orderId: Id;
}

/** Everything about one order. */
export default function OrderDetail({ params }: ScreenProps<Params>) {
  const { orderId } = params;
  const back = useBack(params);
  const order = useAppState((state) => orderFor(state, orderId));
  const load = useLoad({ type: 'order/getOrderDetail', param: { orderId } });
  const reload = () => load.askAgain().catch(() => {});
  // Elsewhere the order may have changed, and another one may have been loaded.
  useReturn(reload);
  return (
    <View style={styles.screen}>
      <Header headerTitle="订单详情" onGoBack={back} />
      <Answered {...load} answer={order} empty={<LateSpinner />}>
        {(shown) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl onRefresh={load.askAgain} />}
              style={styles.content}
              contentContainerStyle={styles.cards}
            >
              <StatusCard order={shown} />
              <NumberCard order={shown} />
              <ReceiverCard order={shown} />
              <LinesCard order={shown} />
              <MoneyCard amounts={amountsOf(shown)} totals={totalsOf(shown)} />
              <PaymentCard order={shown} />
              <DetailCard title="买家留言">
                <Text numberOfLines={22} style={font.aside}>
                  {shown.shopOrder.buyerNote || '暂无留言信息'}
                </Text>
              </DetailCard>
              <ServiceCard about={{ order: shown }} hotline="售后热线" />
            </ScrollView>
            <OrderBar order={shown} reload={reload} />
          </>
        )}
      </Answered>
    </View>
  );
}

function NumberCard({ order: { shopOrder } }: { order: ShopOrderDetail }) {
  return (
    <DetailCard>
      <OrderNumber id={shopOrder.id} />
      <OrderInfoRow title="下单时间">{formatDate(shopOrder.createdAt)}</OrderInfoRow>
    </DetailCard>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  content: { flex: 1 },
  cards: { paddingBottom: space.md },
});

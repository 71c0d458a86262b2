import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { LateSpinner } from 'app/components/kit/LateSpinner';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useReturn } from 'app/core/navigation/useReturn';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { soldRequestFor } from 'app/models/seller/sales';
import type { SoldRequest } from 'app/records/sale';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from '../../OrderDetail/DetailCard';
import { OrderNumber } from '../../OrderDetail/OrderNumber';
import { DecisionBar } from './DecisionBar';
import { RequestStatusCard } from './RequestStatusCard';
import { SoldRequestInfo } from './SoldRequestInfo';

export interface Params {
  id: Id;
  /** The request was decided on here. */
  onChange?: () => unknown;
}

/** One request of a buyer, and where the shop decides on it. */
export default function SellerRefundDetail({ navigation, params }: ScreenProps<Params>) {
  const { id, onChange } = params;
  const request = useAppState((state) => soldRequestFor(state, id));
  const load = useLoad({ type: 'seller/getRefundDetail', payload: { afterSaleId: id } });
  const reload = () => load.askAgain().catch(() => {});
  // Elsewhere another request may have been loaded.
  useReturn(reload);
  const showChange = () => {
    onChange?.();
    return reload();
  };
  const leave = () => {
    onChange?.();
    return navigation.goBack();
  };
  return (
    <View style={styles.screen}>
      <Header headerTitle="售后详情" />
      <Answered {...load} answer={request} empty={<LateSpinner />}>
        {(shown) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl onRefresh={load.askAgain} />}
              style={styles.content}
              contentContainerStyle={styles.cards}
            >
              <RequestStatusCard request={shown} />
              <DetailCard>
                <OrderNumber id={shown.afterSale.id} title="售后单号" told="已复制" />
                <OrderInfoRow title="退款金额">¥{formatPrice(shown.afterSale.fee)}</OrderInfoRow>
                <OrderInfoRow title="退款方式">退回原支付渠道</OrderInfoRow>
              </DetailCard>
              <LinesCard request={shown} />
              <SoldRequestInfo request={shown} />
            </ScrollView>
            <DecisionBar request={shown} onDecided={leave} onChange={showChange} />
          </>
        )}
      </Answered>
    </View>
  );
}

const LinesCard = ({ request: { shopOrder, skuOrderList = [], afterSale } }: { request: SoldRequest }) => (
  <DetailCard>
    <OrderInfoRow title="订单编号">
      {shopOrder.id} | {formatDate(afterSale.createdAt)}
    </OrderInfoRow>
    {skuOrderList.map((line) => (
      <OrderDetailItem key={line.id} skuOrder={line} />
    ))}
  </DetailCard>
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  content: { flex: 1 },
  cards: { paddingBottom: space.md },
});

import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { LateSpinner } from 'app/components/kit/LateSpinner';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useReturn } from 'app/core/navigation/useReturn';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { soldOrderFor } from 'app/models/seller/sales';
import { soldAmountsOf, soldTotalsOf } from 'app/records/sale/amounts';
import { View } from 'react-native';
import { MoneyCard } from '../../OrderDetail/MoneyCard';
import { BuyerCard } from './BuyerCard';
import { NotesCard } from './NotesCard';
import { SoldLinesCard } from './SoldLinesCard';
import { SoldOrderBar } from './SoldOrderBar';
import { SoldPaymentCard } from './SoldPaymentCard';
import { SoldStatusCard } from './SoldStatusCard';

export interface Params {
  orderId: Id;
  /** The order has changed here. */
  onChange?: () => unknown;
}

/** Everything about an order of the user's shop. */
export default function SellerOrderDetail({ params: { orderId, onChange } }: ScreenProps<Params>) {
  const order = useAppState((state) => soldOrderFor(state, orderId));
  const load = useLoad({ type: 'seller/getSellerOrderDetail', payload: { orderId } });
  const reload = () => load.askAgain().catch(() => {});
  // Elsewhere another order may have been loaded.
  useReturn(reload);
  const showChange = () => {
    onChange?.();
    return reload();
  };
  return (
    <View style={styles.screen}>
      <Header headerTitle="订单详情" />
      <Answered {...load} answer={order} empty={<LateSpinner />}>
        {(shown) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl onRefresh={load.askAgain} />}
              style={styles.content}
              contentContainerStyle={styles.cards}
            >
              <SoldStatusCard order={shown} onTimeOver={reload} />
              <BuyerCard order={shown} />
              <SoldLinesCard order={shown} onChange={showChange} />
              <MoneyCard amounts={soldAmountsOf(shown)} totals={soldTotalsOf(shown)} />
              <SoldPaymentCard order={shown} />
              <NotesCard order={shown} onChange={showChange} />
            </ScrollView>
            <SoldOrderBar order={shown} onChange={showChange} />
          </>
        )}
      </Answered>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  content: { flex: 1 },
  cards: { paddingBottom: space.md },
});

import { ListFooter } from 'app/components/list/ListFooter';
import { ListView } from 'app/components/list/ListView';
import { ExchangeCard } from 'app/components/order/ExchangeCard';
import { formatPrice } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { GiftOrder } from 'app/domain/exchange';

const PAGE_SIZE = 5;
const renderRow = (gift: GiftOrder) => <GiftOrderRow gift={gift} />;

export function GiftOrderList() {
  const dispatch = useDispatch();
  return (
    <ListView
      pageSize={PAGE_SIZE}
      onFetch={(param) => dispatch({ type: 'arbitrage/getOrdersData', param })}
      renderRow={renderRow}
      keyExtractor={({ order }) => order.id}
      emptyIconType="kongyemianduihuanjilu"
      emptyText="您还没有兑换任何礼品，快去兑换吧~"
      paginationAllLoadedView={() => <ListFooter noMore />}
    />
  );
}

function GiftOrderRow({ gift }: { gift: GiftOrder }) {
  const { navigate } = useNavigation();
  const { itemId, orderFee, skuAttributes = [] } = gift.order;
  return (
    <ExchangeCard
      exchange={gift}
      attributes={skuAttributes.map(({ attrKey, attrVal }) => `${attrKey}: ${attrVal}`).join(' ')}
      cost={`${formatPrice(orderFee)}元订单资格兑换`}
      onPress={() => navigate('Item', { itemId })}
    />
  );
}

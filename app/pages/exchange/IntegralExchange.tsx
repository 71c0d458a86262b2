import { alert } from 'app/components/dialog/alertDialog';
import { Button } from 'app/components/kit/Button';
import { ListView } from 'app/components/list/ListView';
import { ExchangeCard } from 'app/components/order/ExchangeCard';
import { hasOpenLayer } from 'app/components/overlay/layers';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { Screen } from 'app/components/screen/Screen';
import { copyText } from 'app/components/share/copyText';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch } from 'app/core/store/hooks';
import { trackLatestRun } from 'app/core/store/responseOrder';
import type { PointsOrder } from 'app/domain/exchange';
import { formatAttributes } from 'app/domain/order/lines';
import { type BackParams, useBack } from 'app/shell/navigation/useBack';

export type Params = BackParams;

const renderRow = (gift: PointsOrder) => <PointsOrderRow gift={gift} />;

/** The items that the user got for points, with links to their parcels or redemption codes. */
export default function IntegralExchange({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const openMall = () => navigation.navigate('IntegralMall');
  return (
    <Screen
      headerTitle="积分兑换记录"
      onGoBack={useBack(params)}
      rightButton={<HeaderButton onPress={openMall}>前往积分商城</HeaderButton>}
    >
      <ListView
        onFetch={(payload) => dispatch({ type: 'mall/getIntegralExchangeRecords', payload })}
        renderRow={renderRow}
        keyExtractor={({ order }) => order.id}
        emptyIconType="kongyemianJifenduihuan"
        emptyText="您还没有兑换任何礼品，快去兑换吧~"
        emptyBtn={{ text: '前往积分商城', onPress: openMall }}
      />
    </Screen>
  );
}

const StockType = { goods: 1, code: 2 };

function PointsOrderRow({ gift }: { gift: PointsOrder }) {
  const { navigate } = useNavigation();
  const { id, itemId, integral, skuAttributesJson, stockType } = gift.order;
  const showCode = useRedeemCode(id);
  const isSent = Number(stockType) === StockType.goods;
  return (
    <ExchangeCard
      exchange={isSent ? gift : { order: gift.order }}
      attributes={formatAttributes({ skuAttributes: skuAttributesJson }, ' ')}
      cost={`消耗积分 ${integral}`}
      onPress={() => navigate('Item', { itemId })}
    >
      {Number(stockType) === StockType.code ? (
        <Button type="ghost" size="small" onClick={showCode}>
          查看兑换码
        </Button>
      ) : undefined}
    </ExchangeCard>
  );
}

/**
 * Loads the code on every tap, so that it isn't stored anywhere. If several codes are requested, only the last one is
 * shown.
 */
function useRedeemCode(orderId: number) {
  const dispatch = useDispatch();
  const getIsFocused = useGetIsFocused();
  return async () => {
    const isLatest = trackLatestRun('redeem code');
    const { redeemCode } = await dispatch({ type: 'mall/getVirtualCode', payload: { orderId } });
    if (!isLatest() || !getIsFocused() || hasOpenLayer()) return;
    void alert('查看兑换码', redeemCode, [
      { text: '取消' },
      { text: '复制', type: 'primary', onPress: () => copyText(redeemCode) },
    ]);
  };
}

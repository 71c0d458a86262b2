import { confirmChange } from 'app/components/dialog/confirmChange';
import { hasLayers } from 'app/components/overlay/layers';
import type { Fen } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { SkuOrder } from 'app/records/order';
import type { SellersLineOperation } from 'app/records/sale/operations';
import { PriceForm } from './PriceForm';

/** What the shop does with a line; `refresh` shows what became of it. */
export function useLineChanges(refresh: () => unknown) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const isFree = useAppState(({ user }) => user.loginInfo.extra?.isDirectStore === 'true');
  const isOpen = useIsMounted();
  const isInSight = useGetIsFocused();

  const askForPrice = async ({ id: skuOrderId }: SkuOrder) => {
    const allocation = await dispatch({ type: 'order/getOrderAllocation', param: { skuOrderId } });
    if (!isOpen() || !isInSight() || hasLayers()) return;
    const { id, paidFee } = allocation;
    let fee: Fen | '' = paidFee;
    const keep = (next: Fen | '') => {
      fee = next;
    };
    confirmChange({
      title: '修改价格',
      content: <PriceForm allocation={allocation} isFree={isFree} onChange={keep} />,
      act: () => dispatch({ type: 'order/updatePrice', param: { id, fee } }),
      done: '修改价格成功',
      show: refresh,
    });
  };

  const ship = ({ id: orderId }: SkuOrder) =>
    void confirmChange({
      content: '请您确认该商品已发货',
      act: () => dispatch({ type: 'order/sellerDelivery', param: { orderId } }),
      done: '发货成功',
      show: refresh,
    });

  return (line: SkuOrder, operation: SellersLineOperation) => {
    if (operation === 'modifyPrice') return askForPrice(line);
    if (operation === 'ship') return ship(line);
    const { id: orderId, skuId, itemId } = line;
    return navigate('SellerSaleService', { skuId, itemId, operate: operation, orderId, onFinish: refresh });
  };
}

import { confirmChange } from 'app/components/dialog/confirmChange';
import { hasOpenLayer } from 'app/components/overlay/layers';
import type { Fen } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { SkuOrder } from 'app/domain/order';
import type { SellerLineOperation } from 'app/domain/sellerOrder/operations';
import { PriceForm } from './PriceForm';

/**
 * Returns a function that runs one of the shop's operations on an order line. `refresh` is called after each change.
 */
export function useLineOperations(refresh: () => unknown) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const canSetAnyPrice = useAppState(({ user }) => user.loginInfo.extra?.isDirectStore === 'true');
  const isMounted = useIsMounted();
  const getIsFocused = useGetIsFocused();

  const promptForPrice = async ({ id: skuOrderId }: SkuOrder) => {
    const allocation = await dispatch({ type: 'order/getOrderAllocation', param: { skuOrderId } });
    if (!isMounted() || !getIsFocused() || hasOpenLayer()) return;
    const { id, paidFee } = allocation;
    let fee: Fen | '' = paidFee;
    const setFee = (next: Fen | '') => {
      fee = next;
    };
    confirmChange({
      title: '修改价格',
      content: <PriceForm allocation={allocation} hasNoLimit={canSetAnyPrice} onChange={setFee} />,
      submit: () => dispatch({ type: 'order/updatePrice', param: { id, fee } }),
      successMessage: '修改价格成功',
      reload: refresh,
    });
  };

  const ship = ({ id: orderId }: SkuOrder) =>
    void confirmChange({
      content: '请您确认该商品已发货',
      submit: () => dispatch({ type: 'order/sellerDelivery', param: { orderId } }),
      successMessage: '发货成功',
      reload: refresh,
    });

  return (line: SkuOrder, operation: SellerLineOperation) => {
    if (operation === 'modifyPrice') return promptForPrice(line);
    if (operation === 'ship') return ship(line);
    const { id: orderId, skuId, itemId } = line;
    return navigate('SellerSaleService', { skuId, itemId, operate: operation, orderId, onFinish: refresh });
  };
}

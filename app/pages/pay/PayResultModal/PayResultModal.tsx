import { Button } from 'app/components/kit/Button';
import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { CenteredWindow } from 'app/components/overlay/CenteredWindow';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { CashierParams, PayResult } from 'app/domain/payment';
import { areSameOrders, parseOrderIds } from 'app/domain/payment/orderIds';
import { View } from 'react-native';
import { leaveToOrder, type OrderTab } from '../leaveToOrders';
import { CouponNotice, PaidOrders } from './ResultBody';

interface ResultStyle {
  heading: string;
  color: string;
  icon?: IconfontType;
  /** The tab of the order list that shows the order. */
  tab: OrderTab;
}

const resultStyles: Record<Exclude<PayResult, ''>, ResultStyle> = {
  success: { heading: '支付成功', color: colors.accent, icon: 'zhifuchenggong', tab: 'paid' },
  fail: { heading: '支付失败', color: colors.red, icon: 'zhifushibai', tab: 'unpaid' },
  'no-state': { heading: '是否支付成功', color: colors.red, tab: 'all' },
};

/** The `itemType` of orders that buy a coupon with a pledge (认筹). */
const PLEDGE_ITEM_TYPE = '8';

interface PayResultModalProps {
  itemType?: string;
  /** The orders of the screen that contains this dialog. Results for other orders aren't shown. */
  paidOrders?: CashierParams['orderIds'];
}

/** Dialog with the result of a payment and buttons for the next step. */
export default function PayResultModal({ itemType, paidOrders }: PayResultModalProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { payResult, orderInfo } = useAppState(({ pay }) => pay);
  const hide = () => dispatch({ type: 'pay/togglePayResultModal', payload: { payResult: '' } });

  if (payResult === '' || !areSameOrders(orderInfo.orderIds, paidOrders)) return null;
  const { heading, color, icon, tab } = resultStyles[payResult];
  const isPaid = payResult === 'success';
  const hasCoupon = isPaid && itemType === PLEDGE_ITEM_TYPE;
  const showCoupons = () => navigation.navigate('Coupons');
  const showOrder = () => {
    void hide();
    return navigation.dispatch(leaveToOrder(parseOrderIds(paidOrders)[0], tab));
  };
  const goHome = () => {
    void hide();
    return navigation.navigate('Home');
  };

  return (
    // After a successful payment, going back opens the order, because the screen below would ask for the payment again.
    <RNModal visible onRequestClose={isPaid ? showOrder : hide}>
      <CenteredWindow>
        <View style={styles.box}>
          <View style={[styles.band, { backgroundColor: color }]}>
            {icon && <Iconfont type={icon} size={40} color={colors.white} />}
            <Text style={styles.heading}>{heading}</Text>
          </View>
          {hasCoupon ? <CouponNotice onPress={showCoupons} /> : <PaidOrders {...orderInfo} />}
          <View style={styles.buttons}>
            <Button size="middle" style={styles.button} onClick={showOrder}>
              查看订单
            </Button>
            {!isPaid && (
              <Button type="primary" size="middle" style={styles.button} onClick={hide}>
                重新支付
              </Button>
            )}
            {isPaid && (
              <Button
                type="primary"
                size="middle"
                style={styles.button}
                onClick={hasCoupon ? showCoupons : goHome}
              >
                {hasCoupon ? '查看我的优惠券' : '返回首页'}
              </Button>
            )}
          </View>
        </View>
      </CenteredWindow>
    </RNModal>
  );
}

const styles = createStyles({
  box: { width: 291, overflow: 'hidden', borderRadius: theme.radius_lg, backgroundColor: colors.white },
  band: { height: 110, alignItems: 'center', justifyContent: 'center', gap: space.sm },
  heading: { ...font.headline, color: colors.white },
  buttons: { flexDirection: 'row', gap: space.md, paddingHorizontal: space.lg, paddingBottom: space.lg },
  button: { flex: 1, paddingHorizontal: 0 },
});

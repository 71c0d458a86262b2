import { OrderCountDown } from 'app/components/countdown/OrderCountDown';
import { alert } from 'app/components/dialog/alertDialog';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { leaveToOrders } from '../leaveToOrders';

const SECOND = 1000;

/** Returns a handler for the back button. If the orders are still unpaid, it asks for confirmation first. */
export function useConfirmLeave(isPayable: boolean, payUntil: number | undefined) {
  const navigation = useNavigation();
  const hasResult = useAppState(({ pay }) => pay.payResult !== '');
  const dialog = useRef<{ close: () => void }>(undefined);
  // Close the dialog if a payment that has already started finishes in the meantime.
  useEffect(() => {
    const close = () => dialog.current?.close();
    if (hasResult) close();
    return close;
  }, [hasResult]);
  const leave = () => navigation.dispatch(leaveToOrders('unpaid'));
  return () => {
    if (!isPayable) return leave();
    const secondsLeft = payUntil === undefined ? 0 : (payUntil - Date.now()) / SECOND;
    dialog.current = alert(
      '确认离开支付？',
      <View style={styles.content}>
        <OrderCountDown
          distance={secondsLeft}
          preText="支付时间:"
          onCancel={() => {
            dialog.current?.close();
            void leave();
          }}
        />
        <Text numberOfLines={9} style={styles.text}>
          您的订单将在支付时间结束时被取消，请尽快完成支付
        </Text>
      </View>,
      [{ text: '继续支付' }, { text: '确定离开', type: 'warning', onPress: leave }],
    );
  };
}

const styles = createStyles({
  content: { alignItems: 'center', gap: space.sm },
  text: { ...font.aside, lineHeight: 22, textAlign: 'center' },
});

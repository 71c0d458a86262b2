import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { useForm } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { PageNotFound } from 'app/components/screen/PageNotFound';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { combinePayments, hasPaidStage } from 'app/domain/order/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { selectOrder } from 'app/models/order';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { PaidNotice } from '../PaidNotice';
import { type CardPaymentParams, OrderSummary } from './OrderSummary';
import { cardNumberRules } from './paymentCardForm';

/** First step of a card payment: the card number. */
export default function GoldUnion({ params }: ScreenProps<CardPaymentParams>) {
  const [orderId] = parseOrderIds(params.orderIds);
  return orderId ? <CardForm params={params} orderId={orderId} /> : <PageNotFound />;
}

function CardForm({ params: routeParams, orderId }: { params: CardPaymentParams; orderId: Id }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const order = useAppState((state) => selectOrder(state, orderId));
  const shopName = order?.shopOrder.shopName;
  // Links can't set `fee`. If it is missing, use the price of the order.
  const isOnlyOrder = parseOrderIds(routeParams.orderIds).length === 1;
  const params = {
    ...routeParams,
    fee: routeParams.fee ?? (order && isOnlyOrder ? combinePayments([order]).fee : undefined),
  };
  const form = useForm<{ bankId: string }>();
  useEffect(() => {
    void dispatch({ type: 'order/getOrderDetail', param: { orderId } });
  }, [dispatch, orderId]);
  if (order && hasPaidStage(order, routeParams.stage)) {
    return (
      <Screen headerTitle="付款详情">
        <PaidNotice orderId={orderId} />
      </Screen>
    );
  }
  return (
    <Screen headerTitle="付款详情">
      <ScrollView keyboardShouldPersistTaps="handled">
        <OrderSummary params={params} shopName={shopName} />
        <ListItem
          style={styles.strip}
          disableBottomBorder
          extra={
            <TouchableOpacity hitSlop={space.md} onPress={() => navigation.navigate('BankList')}>
              <Text style={font.link}>支持银行</Text>
            </TouchableOpacity>
          }
        >
          直接付款（免登录）
        </ListItem>
        <View style={styles.form}>
          <LabeledFieldInput
            form={form}
            id="bankId"
            rules={cardNumberRules}
            placeholder="信用卡/储蓄卡"
            keyboardType="numeric"
            maxLength={19}
          >
            银行卡号
          </LabeledFieldInput>
        </View>
      </ScrollView>
      <FullButton
        text="下一步"
        onPress={() =>
          form.submit(({ bankId }) => navigation.navigate('GoldPay', { ...params, bankId, shopName }))
        }
      />
    </Screen>
  );
}

const styles = createStyles({
  strip: { backgroundColor: colors.background },
  form: { backgroundColor: colors.white },
});

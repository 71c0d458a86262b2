import { alert } from 'app/components/dialog/alertDialog';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { LoadError } from 'app/components/errors/LoadError';
import { ListItem } from 'app/components/kit/ListItem';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { formatPrice } from 'app/core/format/money';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { FinalPaymentParams } from 'app/models/preorder/finalPayment';
import { PaidNotice } from 'app/pages/pay/PaidNotice';
import { useIsPaid } from 'app/pages/pay/useIsPaid';
import { PromotionPicker } from './PromotionPicker';
import { SubmitBar } from './SubmitBar';

export type Params = FinalPaymentParams;

/** The checkout for the final payment of a presale. */
export default function PreSaleFinalPay({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const { data, isLoading, error, refetch } = useStoreRequest(
    { type: 'preorder/getFinnalPayPromotions', routeParams: params },
    ({ preorder }) => preorder,
  );
  const { preOrderPromotions, preOrderCurrentPromotionId, preOrderOriginFee, preOrderFee } = data;
  const isPaid = useIsPaid([params.orderId], 2);
  const openOrder = () => navigation.navigate('OrderDetail', { orderId: params.orderId });
  const submitOnce = useSubmitOnce({ actionName: '提交', resultScreen: { name: '订单', open: openOrder } });
  const leave = () => {
    if (isPaid) return navigation.goBack();
    alert('确认离开尾款支付？', '', [
      { text: '继续支付' },
      { text: '确定离开', type: 'warning', onPress: navigation.goBack },
    ]);
  };

  const content = () => {
    if (isPaid) return <PaidNotice orderId={params.orderId} />;
    if (error) return <LoadError error={error} onRetry={refetch} />;
    if (isLoading) return <DelayedSpinner />;
    return (
      <>
        <ScrollView style={styles.rows}>
          <ListItem extra={<Text style={font.body}>¥{formatPrice(preOrderOriginFee)}</Text>}>
            尾款金额
          </ListItem>
          <PromotionPicker
            stillShow
            promotions={preOrderPromotions}
            currentPromotion={preOrderCurrentPromotionId}
            onSelect={(currentPromotionId) =>
              dispatch({ type: 'preorder/refreshPresalePromotion', currentPromotionId })
            }
          />
        </ScrollView>
        <SubmitBar
          label="总额"
          total={preOrderFee}
          buttonText="支付尾款"
          onSubmit={() =>
            submitOnce(() =>
              dispatch({ type: 'preorder/onSubmitFinnal', params: { navigation, payment: params } }),
            )
          }
        />
      </>
    );
  };
  return (
    <Screen headerTitle="确认尾款订单" onGoBack={leave}>
      {content()}
    </Screen>
  );
}

const styles = createStyles({
  rows: { flex: 1 },
});

import { InlineLoadError } from 'app/components/errors/InlineLoadError';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { useForm } from 'app/components/form/useForm';
import { VerificationCodeButton } from 'app/components/form/VerificationCodeButton';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { FullButton } from 'app/components/kit/FullButton';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PaidNotice } from '../../PaidNotice';
import PayResultModal from '../../PayResultModal/PayResultModal';
import { useIsPaid } from '../../useIsPaid';
import { type CardPaymentParams, OrderSummary } from '../OrderSummary';
import { type CardType, cardRules, type PaymentCardValues } from '../paymentCardForm';
import { BankRow } from './BankRow';
import { CardTypeRow } from './CardTypeRow';
import { useCardBinding } from './useCardBinding';
import { useCardPayment } from './useCardPayment';

export interface Params extends CardPaymentParams {
  /** The card number. It is kept out of the URL, so it is missing after a reload in the browser. */
  bankId?: string;
  shopName?: string;
}

/** Second step of a card payment: the cardholder's data and the SMS code from the bank. */
export default function GoldPay({ params }: ScreenProps<Params>) {
  const form = useForm<PaymentCardValues>({ bankId: params.bankId });
  const [cardType, setCardType] = useState<CardType>('10');
  const { binding, error, refetch } = useCardBinding(form, params.bankId);
  const { sendCode, pay } = useCardPayment({ params, form, cardType, binding });
  const isPaying = useLoading('pay/payGoldunion');
  const isPaid = useIsPaid(params.orderIds, params.stage);
  // After a payment on this device, keep showing its result.
  const hasSucceeded = useAppState(({ pay }) => pay.payResult === 'success');
  if (isPaid && !hasSucceeded) {
    return (
      <Screen headerTitle="直接付款">
        <PaidNotice orderId={parseOrderIds(params.orderIds)[0]} />
      </Screen>
    );
  }
  return (
    <Screen headerTitle="直接付款">
      <ScrollView keyboardShouldPersistTaps="handled">
        <OrderSummary params={params} shopName={params.shopName} />
        <View style={styles.form}>
          <LabeledFieldInput
            form={form}
            id="bankId"
            rules={cardRules.bankId}
            placeholder="信用卡/储蓄卡"
            keyboardType="numeric"
            maxLength={19}
          >
            银行卡号
          </LabeledFieldInput>
          {error !== undefined && (
            <LabeledFormRow name="绑卡信息" pre="" rightClass={styles.failure}>
              <InlineLoadError onRetry={refetch} />
            </LabeledFormRow>
          )}
          <BankRow form={form} knownBank={binding?.bankName} />
          <CardTypeRow cardType={cardType} onChange={setCardType} />
          <LabeledFieldInput
            form={form}
            id="accountname"
            rules={cardRules.accountname}
            placeholder="请输入账户名称，如张三，xx公司"
          >
            账户名称
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="idCard"
            rules={cardRules.idCard}
            placeholder="请输入身份证号码"
            maxLength={18}
          >
            身份证信息
          </LabeledFieldInput>
          {cardType === '20' && (
            <>
              <LabeledFieldInput
                form={form}
                id="Validity"
                rules={cardRules.Validity}
                placeholder="示例：06/20， 输入0620"
                keyboardType="numeric"
                maxLength={4}
              >
                有效期
              </LabeledFieldInput>
              <LabeledFieldInput
                form={form}
                id="CVN2"
                rules={cardRules.CVN2}
                placeholder="信用卡背面三位"
                keyboardType="numeric"
                maxLength={3}
              >
                CVN2
              </LabeledFieldInput>
            </>
          )}
          <LabeledFieldInput
            form={form}
            id="phoneId"
            rules={cardRules.phoneId}
            placeholder="请输入预留手机号码"
            keyboardType="phone-pad"
          >
            银行预留手机号码
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="verificationCode"
            rules={cardRules.verificationCode}
            placeholder="请输入六位验证码"
            keyboardType="numeric"
            maxLength={6}
            extra={
              <VerificationCodeButton
                onSend={sendCode}
                cooldownSeconds={61}
                cooldownText={(seconds) => `${seconds - 1}后重新发送`}
                style={styles.code}
              />
            }
          >
            短信验证码
          </LabeledFieldInput>
        </View>
      </ScrollView>
      <FullButton text="确认付款" onPress={pay} />
      <PayResultModal paidOrders={params.orderIds} />
      <ActivityIndicator animating={isPaying} />
    </Screen>
  );
}

const styles = createStyles({
  form: { marginTop: space.sm, backgroundColor: colors.white },
  failure: { justifyContent: 'flex-end' },
  code: { marginLeft: space.sm },
});

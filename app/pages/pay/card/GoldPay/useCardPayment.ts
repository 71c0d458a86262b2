import type { FormState } from 'app/components/form/FormState';
import { Toast } from 'app/components/overlay/Toast';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useDispatch } from 'app/core/store/hooks';
import type { CardBinding } from 'app/domain/payment';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { useEffect } from 'react';
import { useIsScreenStillOpen } from '../../useIsScreenStillOpen';
import { type CardType, type PaymentCardValues, validateCard, validateCardPayment } from '../paymentCardForm';
import type { Params } from './GoldPay';

interface CardPaymentOptions {
  params: Params;
  form: FormState<PaymentCardValues>;
  cardType: CardType;
  binding?: CardBinding;
}

/** Returns a function that requests the SMS code from the bank, and one that pays with it. */
export function useCardPayment({ params, form, cardType, binding }: CardPaymentOptions) {
  const dispatch = useDispatch();
  const isScreenStillOpen = useIsScreenStillOpen();
  const { orderIds, fee, createTime, stage } = params;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the params of this screen never change
  useEffect(() => {
    const orderInfo = {
      orderIds: parseOrderIds(orderIds),
      fee: Number(fee) || undefined,
      createTime: createTime ? Number(createTime) : undefined,
    };
    void dispatch({ type: 'pay/querySuccess', payload: { orderInfo } });
    return () => void (isScreenStillOpen() || dispatch({ type: 'pay/reset' }));
  }, [dispatch]);

  /** Resolves to whether the code was sent. */
  const sendCode = async () => {
    const values = form.getFieldsValue();
    const problem = validateCard(values, cardType);
    if (problem) return void Toast.info(problem);
    const { success, message } = await dispatch({
      type: 'pay/getverificationcode',
      payload: {
        orderIds,
        bankId: binding?.bankId ?? values.bankName.value,
        accountName: values.accountname,
        accountNumber: values.bankId,
        phoneNumber: values.phoneId,
        identificationNumber: values.idCard,
        cardType,
        validDate: values.Validity ?? '',
        cvn2: values.CVN2 ?? '',
        stage,
        txSNBinding: binding?.outId ?? '',
      },
    });
    const isSent = success === true;
    Toast.info(isSent ? '发送成功' : message || NETWORK_ERROR_MESSAGE);
    return isSent;
  };

  const pay = () =>
    form.submit((values) => {
      const problem = validateCardPayment(values, cardType);
      if (problem) return Toast.info(problem);
      const smsValidationCode = values.verificationCode;
      return dispatch({ type: 'pay/payGoldunion', payload: { orderIds, smsValidationCode, stage } });
    });

  return { sendCode, pay };
}

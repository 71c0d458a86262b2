import type { FormState } from 'app/components/form/FormState';
import { Toast } from 'app/components/kit/Toast';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useDispatch } from 'app/core/store/hooks';
import type { CardBinding } from 'app/records/payment';
import { orderIdsOf } from 'app/records/payment/orderIds';
import { useEffect } from 'react';
import { useIsRedrawn } from '../../useIsRedrawn';
import { type CardType, type CardValues, problemOfCard, problemOfPayment } from '../cardForm';
import type { Params } from './GoldPay';

interface CardPayment {
  params: Params;
  form: FormState<CardValues>;
  cardType: CardType;
  binding?: CardBinding;
}

/** Has the bank send its code, and pays with it. */
export function useCardPayment({ params, form, cardType, binding }: CardPayment) {
  const dispatch = useDispatch();
  const isRedrawn = useIsRedrawn();
  const { orderIds, fee, createTime, stage } = params;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the parameters of a screen stay as they are
  useEffect(() => {
    const orderInfo = {
      orderIds: orderIdsOf(orderIds),
      fee: Number(fee) || undefined,
      createTime: createTime ? Number(createTime) : undefined,
    };
    void dispatch({ type: 'pay/querySuccess', payload: { orderInfo } });
    return () => void (isRedrawn() || dispatch({ type: 'pay/reset' }));
  }, [dispatch]);

  /** Answers whether the code is on its way. */
  const sendCode = async () => {
    const values = form.getFieldsValue();
    const problem = problemOfCard(values, cardType);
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
    Toast.info(isSent ? '发送成功' : message || NETWORK_TEXT);
    return isSent;
  };

  const pay = () =>
    form.submit((values) => {
      const problem = problemOfPayment(values, cardType);
      if (problem) return Toast.info(problem);
      const smsValidationCode = values.verificationCode;
      return dispatch({ type: 'pay/payGoldunion', payload: { orderIds, smsValidationCode, stage } });
    });

  return { sendCode, pay };
}

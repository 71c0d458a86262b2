import type { FormState } from 'app/components/form/FormState';
import { useFieldValue } from 'app/components/form/useForm';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useEffect } from 'react';
import type { PaymentCardValues } from '../paymentCardForm';

/**
 * Loads the data of a card that was used before, and fills in the form. `binding` is undefined if the user types
 * another card number.
 */
export function useCardBinding(form: FormState<PaymentCardValues>, number = '') {
  const {
    data: binding,
    error,
    refetch,
  } = useStoreRequest({ type: 'pay/queryBankidCard', payload: { number } }, ({ pay }) => pay.bankidCard, {
    enabled: number !== '',
  });
  const typed = useFieldValue(form, 'bankId');
  useEffect(() => {
    if (!binding) return;
    // Don't overwrite what the user has typed in the meantime.
    const { accountname, phoneId } = form.getFieldsValue();
    form.setFieldsValue({
      accountname: accountname || binding.accountName,
      phoneId: phoneId || binding.phoneNumber,
    });
  }, [form, binding]);
  return { binding: typed === number ? binding : undefined, error, refetch };
}

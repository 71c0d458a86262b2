import type { FormState } from 'app/components/form/FormState';
import { useFieldValue } from 'app/components/form/useForm';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { CardBinding } from 'app/records/payment';
import { useEffect } from 'react';
import type { CardValues } from '../cardForm';

/** What is known of a card that has paid before, for as long as the form holds its number. */
export function useCardBinding(form: FormState<CardValues>, number?: string): CardBinding | undefined {
  const dispatch = useDispatch();
  const binding = useAppState(({ pay }) => pay.bankidCard);
  const typed = useFieldValue(form, 'bankId');
  useEffect(() => {
    if (number) void dispatch({ type: 'pay/queryBankidCard', payload: { number } });
  }, [dispatch, number]);
  useEffect(() => {
    if (!binding) return;
    // What has been typed meanwhile stays.
    const { accountname, phoneId } = form.getFieldsValue();
    form.setFieldsValue({
      accountname: accountname || binding.accountName,
      phoneId: phoneId || binding.phoneNumber,
    });
  }, [form, binding]);
  return typed === number ? binding : undefined;
}

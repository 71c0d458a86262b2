import type { FormState } from 'app/components/form/FormState';
import { useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import type { CompanyAccountType } from './companyAccounts';
import type { CompanyValues } from './companyFields';

/** Fills in the company's name while the user types the account. Responses for earlier inputs are ignored. */
export function useCompanyLookup(
  form: FormState<CompanyValues>,
  { type, pattern, debounceMs }: CompanyAccountType,
) {
  const dispatch = useDispatch();
  const latest = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const lookUp = async (account: string) => {
    const { name } = await dispatch({ type: 'user/getCompanyName', payload: { type, account } });
    if (account === latest.current && name && name !== 'Error') form.setFieldValue('companyName', name);
  };
  return (account: string) => {
    latest.current = account;
    clearTimeout(timer.current);
    form.setFieldValue('companyName', '');
    if (pattern.test(account)) timer.current = setTimeout(() => void lookUp(account), debounceMs);
  };
}

import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { AntdButton } from 'app/components/kit/AntdButton';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useState } from 'react';
import { walletStyles } from '../walletStyles';
import type { Params } from './BankCardEdit';
import { BankRow } from './BankRow';
import { createPersonControl } from './cardForm';

/**
 * Form for adding the user's own bank card. The bank then sends an SMS code, which the user enters on the next screen.
 */
export function PersonalCardForm({ userName = '', credentialNumber = '', phoneNumber = '' }: Params) {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const [control] = useState(() =>
    createPersonControl({ holder: userName, idCardNumber: credentialNumber, phone: phoneNumber }),
  );
  const add = () =>
    control.submit(async ({ holder, idCardNumber, cardNumber, bank, phone }) => {
      if (!bank) return;
      const payload = {
        userName: holder,
        bankName: bank.bankName,
        bankId: bank.bankId,
        bankAccountNumber: cardNumber,
        bankAccountName: holder,
        idCardNumber,
        phone,
      };
      // The card isn't added before the code is confirmed, so the user can submit again after a lost response.
      await dispatch({ type: 'bankCard/preBindBankCardAndSendSMSCode', payload });
      await navigate('O2OShopConfirmCode', { type: '2', fromPage: 'BankCardEdit' });
    });
  return (
    <>
      <AntdForm>
        <AntdFormItem
          control={control}
          name="holder"
          label="真实姓名"
          placeholder="请输入真实姓名"
          disabled
        />
        <AntdFormItem
          control={control}
          name="idCardNumber"
          label="身份证号"
          placeholder="请输入身份证号码"
          disabled
        />
        <AntdFormItem
          control={control}
          name="cardNumber"
          label="银行卡号"
          placeholder="请输入银行卡号"
          inputKeyboardType="number-pad"
        />
        <BankRow control={control} />
        <AntdFormItem
          control={control}
          name="phone"
          label="手机号码"
          placeholder="请输入开户银行预留手机号码"
          inputKeyboardType="number-pad"
        />
      </AntdForm>
      <AntdButton title="提交" wrapperStyle={walletStyles.button} onPress={add} />
    </>
  );
}

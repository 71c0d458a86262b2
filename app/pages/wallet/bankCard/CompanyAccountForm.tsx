import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { AntdButton } from 'app/components/kit/AntdButton';
import { Toast } from 'app/components/overlay/Toast';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { bindCompanyAccount } from 'app/services/bankCard';
import { useState } from 'react';
import { walletStyles } from '../walletStyles';
import { BankRegionRow } from './BankRegionRow';
import { BankRow } from './BankRow';
import { createCompanyControl } from './cardForm';

const ACCOUNT_BOUND = 53;

/** Form for adding the bank account of a shop owner's company. */
export function CompanyAccountForm() {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const submitOnce = useSubmitOnce({
    actionName: '添加',
    resultScreen: { name: '我的银行卡', open: goBack },
  });
  const [control] = useState(createCompanyControl);
  const showDialogOrToast = useOpenWhenFocused();
  const add = () =>
    control.submit(async ({ holder, cardNumber, bank, branch, phone, region }) => {
      if (!bank || !region) return;
      const [province, city] = region;
      const account = {
        userName: holder,
        bankName: bank.bankName,
        bankId: bank.id,
        bankAccountNumber: cardNumber,
        bankAccountName: holder,
        bankBranchName: branch,
        phone,
        bankProvince: province.name,
        bankProvinceId: province.id,
        bankCity: city.name,
        bankCityId: city.id,
      };
      const { status, message } = await submitOnce(() => bindCompanyAccount(account));
      if (Number(status) !== ACCOUNT_BOUND) return Toast.info(message || NETWORK_ERROR_MESSAGE);
      void dispatch({ type: 'wallet/getWalletAccountStatus' });
      const text = '银行卡添加成功';
      showDialogOrToast(text, () => showCommonDialog({ text }));
      goBack();
    });
  return (
    <>
      <AntdForm>
        <AntdFormItem control={control} name="holder" label="公司名称" placeholder="请输入营业执照中的名称" />
        <AntdFormItem
          control={control}
          name="cardNumber"
          label="银行卡号"
          placeholder="请输入公司的银行账号"
        />
        <BankRow control={control} />
        <AntdFormItem
          control={control}
          name="branch"
          label="开户支行"
          placeholder="请输入开户银行支行名称 如***路支行"
        />
        <AntdFormItem
          control={control}
          name="phone"
          label="手机号码"
          placeholder="请输入开户银行预留手机号码"
        />
        <BankRegionRow control={control} />
      </AntdForm>
      <AntdButton title="提交" wrapperStyle={walletStyles.button} onPress={add} />
    </>
  );
}

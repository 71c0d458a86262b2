import { AntdButton } from 'app/components/AntdButton';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useLateDialog } from 'app/components/dialog/useLateDialog';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { AntdForm } from 'app/components/form/antd/AntdForm';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { Toast } from 'app/components/kit/Toast';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { bindCompanyAccount } from 'app/services/bankCard';
import { useState } from 'react';
import { walletStyles } from '../walletStyles';
import { BankRow } from './BankRow';
import { createCompanyControl } from './cardForm';
import { PlaceRow } from './PlaceRow';

const BOUND = 53;

/** The account of a shop owner's company. */
export function CompanyAccount() {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const once = useSubmitOnce({ act: '添加', place: { name: '我的银行卡', open: goBack } });
  const [control] = useState(createCompanyControl);
  const tell = useLateDialog();
  const add = () =>
    control.submit(async ({ holder, cardNumber, bank, branch, phone, place }) => {
      if (!bank || !place) return;
      const [province, city] = place;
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
      const { status, message } = await once(() => bindCompanyAccount(account));
      if (Number(status) !== BOUND) return Toast.info(message || NETWORK_TEXT);
      void dispatch({ type: 'wallet/getWalletAccountStatus' });
      const text = '银行卡添加成功';
      tell(text, () => showCommonDialog({ text }));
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
        <PlaceRow control={control} />
      </AntdForm>
      <AntdButton title="提交" wrapperStyle={walletStyles.button} onPress={add} />
    </>
  );
}

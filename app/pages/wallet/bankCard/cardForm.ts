import { AntdFormControl } from 'app/components/form/antd/AntdFormControl';
import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import type { Rules } from 'app/components/form/rules';
import type { Id } from 'app/core/id';
import type { Bank } from 'app/domain/merchant';

/** The province and the city of a bank. */
export type BankRegion = [province: RegionLevel, city: RegionLevel];
interface RegionLevel {
  name: string;
  id: Id;
}

/** Values of the form for a personal card or a company account. Each of them uses only some of the fields. */
export interface CardValues {
  holder: string;
  idCardNumber: string;
  cardNumber: string;
  bank?: Bank;
  branch: string;
  phone: string;
  region?: BankRegion;
}

export type CardControl = AntdFormControl<CardValues>;

const commonRules = {
  bank: [is.required('开户银行不能为空')],
  phone: [is.required('手机号码不能为空'), is.isPhone()],
};

const personRules = {
  ...commonRules,
  holder: [is.required('真实姓名不能为空')],
  idCardNumber: [is.required('身份证号不能为空'), is.isIDCardNumber()],
  cardNumber: [is.required('银行卡号不能为空')],
};

const companyRules = {
  ...commonRules,
  holder: [is.required('公司名称不能为空')],
  cardNumber: [is.required('银行账号不能为空')],
  branch: [is.required('开户支行不能为空')],
  region: [is.required('银行所在地不能为空')],
};

const createControl =
  (rules: { [Name in keyof CardValues]?: Rules<CardValues, CardValues[Name]> }) =>
  (initialValues: Partial<CardValues> = {}): CardControl =>
    new AntdFormControl<CardValues>({
      // In the order of the form's rows, because the toast shows the first error.
      formData: {
        holder: '',
        idCardNumber: '',
        cardNumber: '',
        bank: undefined,
        branch: '',
        phone: '',
        region: undefined,
        ...initialValues,
      },
      rules,
      labelWidth: 78,
    });

export const createPersonControl = createControl(personRules);
export const createCompanyControl = createControl(companyRules);

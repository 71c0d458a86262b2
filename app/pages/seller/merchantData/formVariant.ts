/** The same form asks a little differently before a shop runs and after. */
export interface FormVariant {
  holderName: { longest: number; message: string };
  bankPlace: string;
  letterTip: string;
  /** How a person's own name is called in messages. */
  personName: string;
  /** What an invoice for value added tax asks for. */
  vat: {
    taxCode: string;
    /** A company's taxpayer number has to be the long one. */
    needsLongTaxCode: boolean;
    address: string;
    longestAddress?: number;
    telephone: string;
    bank: string;
  };
  /** Whether the holder of a card is the person is looked at with the person's name, or after all else. */
  comparesNamesFirst: boolean;
  /** The mall gets the kind of invoice as a text. */
  sendsInvoiceKindAsText: boolean;
}

export const onboardingForm: FormVariant = {
  holderName: { longest: 32, message: '请输入正确的持卡人姓名' },
  bankPlace: '请选择所属城市',
  letterTip: '银行账号必须是营业执照法人账号否则请出具法人签字盖章的授权书。',
  personName: '姓名',
  vat: {
    taxCode: '请填写纳税人识别码',
    needsLongTaxCode: true,
    address: '请填写注册地址',
    longestAddress: 50,
    telephone: '请填写注册电话',
    bank: '请填写开户银行',
  },
  comparesNamesFirst: true,
  sendsInvoiceKindAsText: false,
};

export const existingShopForm: FormVariant = {
  holderName: { longest: 5, message: '请输入正确的个人收款姓名' },
  bankPlace: '请选择银行所在地',
  letterTip: '银行账号必须是营业执照法人账号，否则请出具法人签字盖章的授权书。',
  personName: '真实姓名',
  vat: {
    taxCode: '请输入纳税人识别号',
    needsLongTaxCode: false,
    address: '请输入公司注册地址',
    telephone: '请输入公司注册电话',
    bank: '请输入开户银行',
  },
  comparesNamesFirst: false,
  sendsInvoiceKindAsText: true,
};

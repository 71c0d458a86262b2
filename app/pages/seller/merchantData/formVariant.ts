/** Texts and rules that differ between the forms for new and for existing shops. */
export interface FormVariant {
  holderName: { longest: number; message: string };
  bankRegionPlaceholder: string;
  authorizationTip: string;
  /** The term for a person's own name in error messages. */
  personName: string;
  /** Texts and rules for a VAT invoice. */
  vat: {
    taxCode: string;
    /** Whether a company's tax number must have 18 characters. */
    needsLongTaxCode: boolean;
    address: string;
    longestAddress?: number;
    telephone: string;
    bank: string;
  };
  /**
   * Whether the name field itself shows an error if the name differs from the card holder's. Otherwise the names are
   * compared only when the form is submitted.
   */
  comparesNamesFirst: boolean;
  /** Whether the server expects the kind of invoice as a string. */
  sendsInvoiceKindAsText: boolean;
}

export const onboardingForm: FormVariant = {
  holderName: { longest: 32, message: '请输入正确的持卡人姓名' },
  bankRegionPlaceholder: '请选择所属城市',
  authorizationTip: '银行账号必须是营业执照法人账号否则请出具法人签字盖章的授权书。',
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
  bankRegionPlaceholder: '请选择银行所在地',
  authorizationTip: '银行账号必须是营业执照法人账号，否则请出具法人签字盖章的授权书。',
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

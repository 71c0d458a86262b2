import { definePage } from 'app/core/navigation/definePage';

export const userCenterPageIndex = {
  AboutHome: definePage(() => require('./account/about/AboutHome')),
  AboutUs: definePage(() => require('./account/about/AboutUs'), { path: 'about-us' }),
  AddAddress: definePage<import('./account/address/AddAddress/AddAddress').Params>(() =>
    require('./account/address/AddAddress/AddAddress'),
  ),
  Address: definePage<import('./account/address/Address/Address').Params>(
    () => require('./account/address/Address/Address'),
    { needsLogin: true },
  ),
  BindPhone: definePage(() => require('./account/settings/BindPhone'), { needsLogin: true }),
  CompanyRegister: definePage(() => require('./auth/companyRegister/CompanyRegister'), { isLogin: true }),
  ForgotPwd: definePage<import('./auth/register/ForgotPwd').Params>(
    () => require('./auth/register/ForgotPwd'),
    {
      isLogin: true,
      deepLinkParams: { isCompany: ['true'], isResignedEmployee: ['true'] },
    },
  ),
  InfoSetting: definePage(() => require('./account/profile/InfoSetting')),
  Law: definePage(() => require('./account/about/Law')),
  LegalPrivacy: definePage(() => require('./account/about/LegalPrivacy')),
  MobileBind: definePage(() => require('./auth/social/MobileBind'), { isLogin: true }),
  OldBindMobile: definePage<import('./auth/bindMobile/OldBindMobile').Params>(
    () => require('./auth/bindMobile/OldBindMobile'),
    { needsLogin: true, isLogin: true },
  ),
  Register: definePage<import('./auth/register/Register').Params>(() => require('./auth/register/Register'), {
    isLogin: true,
    deepLinkParams: { isCompany: ['true'] },
  }),
  RegisterRule: definePage(() => require('./account/about/RegisterRule')),
  SocialSignUp: definePage<import('./auth/social/SocialSignUp').Params>(
    () => require('./auth/social/SocialSignUp'),
    { path: 'social-signup', isLogin: true },
  ),
  UpdatePwd: definePage(() => require('./account/settings/UpdatePwd'), { needsLogin: true }),
  UserFeedback: definePage(() => require('./account/feedback/UserFeedback'), { needsLogin: true }),
  UserSetting: definePage(() => require('./account/settings/UserSetting'), { needsLogin: true }),

  Footprint: definePage(() => require('./item/Footprint/Footprint'), { needsLogin: true }),

  Invoice: definePage<import('./account/invoice/Invoice/Invoice').Params>(
    () => require('./account/invoice/Invoice/Invoice'),
    { needsLogin: true },
  ),
  InvoiceQuery: definePage(() => require('./account/invoice/InvoiceQuery/InvoiceQuery'), {
    path: 'invoice-query',
  }),
  InvoiceQueryRst: definePage<import('./account/invoice/InvoiceQuery/InvoiceQueryRst').Params>(
    () => require('./account/invoice/InvoiceQuery/InvoiceQueryRst'),
    { requiredParams: ['queryRst'] },
  ),
  NewInvoice: definePage<import('./account/invoice/NewInvoice/NewInvoice').Params>(() =>
    require('./account/invoice/NewInvoice/NewInvoice'),
  ),

  EvaluationCenter: definePage<import('./review/EvaluationCenter').Params>(
    () => require('./review/EvaluationCenter'),
    { needsLogin: true, deepLinkParams: { activeTab: ['waitComment', 'commented'] } },
  ),
  EvaluationDetail: definePage<import('./review/EvaluationDetail').Params>(
    () => require('./review/EvaluationDetail'),
    { requiredParams: ['orderId'], deepLinkParams: { orderId: 'text', itemId: 'text' } },
  ),
  EvaluationPublish: definePage<import('./review/EvaluationPublish').Params>(
    () => require('./review/EvaluationPublish'),
    { needsLogin: true, requiredParams: ['skuOrder'] },
  ),
  ExpressInfo: definePage<import('./order/tracking/ExpressInfo').Params>(
    () => require('./order/tracking/ExpressInfo'),
    {
      requiredParams: ['shipmentSerialNo', 'shipmentCorpCode'],
      deepLinkParams: { shipmentSerialNo: 'text', shipmentCorpCode: 'text' },
    },
  ),
  MultiSubOrderList: definePage<import('./order/tracking/MultiSubOrderList').Params>(
    () => require('./order/tracking/MultiSubOrderList'),
    { requiredParams: ['platform', 'orderId'], deepLinkParams: { platform: 'text', orderId: 'text' } },
  ),
  RefundDetail: definePage<import('./order/RefundDetail/RefundDetail').Params>(
    () => require('./order/RefundDetail/RefundDetail'),
    { requiredParams: ['afterSaleId'], deepLinkParams: { afterSaleId: 'text' } },
  ),
  RefundList: definePage<import('./order/RefundList/RefundList').Params>(
    () => require('./order/RefundList/RefundList'),
    { needsLogin: true, deepLinkParams: { orderId: 'text', orderLevel: 'text' } },
  ),
  ShipmentQuery: definePage(() => require('./order/tracking/ShipmentQuery/ShipmentQuery'), {
    path: 'shipment-query',
  }),
  UpdateReceiver: definePage<import('./order/UpdateReceiver/UpdateReceiver').Params>(
    () => require('./order/UpdateReceiver/UpdateReceiver'),
    { requiredParams: ['orderId'], deepLinkParams: { orderId: 'text' } },
  ),

  ActivityAdv: definePage(() => require('./article/ActivityAdv')),
  ArbitrageExchange: definePage<import('./exchange/ArbitrageExchange/ArbitrageExchange').Params>(
    () => require('./exchange/ArbitrageExchange/ArbitrageExchange'),
    { needsLogin: true, deepLinkParams: { activeKey: ['certificate', 'order'] } },
  ),
  ArbitrageList: definePage<import('./exchange/ArbitrageList/ArbitrageList').Params>(
    () => require('./exchange/ArbitrageList/ArbitrageList'),
    { path: 'exchange-gift', deepLinkParams: { code: 'text' } },
  ),
  CouponExchange: definePage(() => require('./coupon/CouponExchange')),
  Coupons: definePage<import('./coupon/Coupons').Params>(() => require('./coupon/Coupons'), {
    needsLogin: true,
    deepLinkParams: { currentTab: 'text' },
  }),
  CouponsCenter: definePage(() => require('./coupon/CouponsCenter'), { needsLogin: true }),
  Donation: definePage<import('./coupon/Donation').Params>(() => require('./coupon/Donation'), {
    requiredParams: ['id', 'name'],
  }),
  MemberCenter: definePage(() => require('./member/MemberCenter'), { fullBleed: true }),
  MemberLevelDescription: definePage(() => require('./member/MemberLevelDescription'), { fullBleed: true }),
  QCodeList: definePage(() => require('./coupon/QCodeList/QCodeList')),

  CommissionRuleDesc: definePage(() => require('./commission/CommissionRuleDesc')),
  FullBusiness: definePage(() => require('./income/FullBusiness'), { needsLogin: 'employee' }),
  HistoryCommission: definePage(() => require('./income/HistoryCommission'), { needsLogin: 'employee' }),
  MicroCollege: definePage(() => require('./commission/MicroCollege')),
  Receipt: definePage<import('./income/Receipt').Params>(() => require('./income/Receipt'), {
    requiredParams: ['settleMonth'],
    deepLinkParams: { settleMonth: 'text' },
  }),
  RuleDesc: definePage(() => require('./commission/RuleDesc'), { needsLogin: 'employee' }),
  SalesMembershipRewards: definePage<import('./commission/SalesMembershipRewards').Params>(
    () => require('./commission/SalesMembershipRewards'),
    { deepLinkParams: { filterType: 'text', currentTab: 'text' } },
  ),
  SalesRank: definePage(() => require('./commission/SalesRank'), { needsLogin: 'employee' }),

  AuthPassword: definePage(() => require('./wallet/password/AuthPassword')),
  AuthPasswordInit: definePage(() => require('./wallet/password/AuthPasswordInit')),
  AuthPasswordReset: definePage(() => require('./wallet/password/AuthPasswordReset')),
  AuthPasswordRetrieve: definePage(() => require('./wallet/password/AuthPasswordRetrieve')),
  AuthReal: definePage(() => require('./wallet/realName/AuthReal')),
  BankCardEdit: definePage<import('./wallet/bankCard/BankCardEdit').Params>(
    () => require('./wallet/bankCard/BankCardEdit'),
    { replaceInHistory: true },
  ),
  BankCardList: definePage(() => require('./wallet/bankCard/BankCardList')),
  BillFlow: definePage<import('./income/BillFlow').Params>(() => require('./income/BillFlow'), {
    deepLinkParams: { kind: ['commission', 'goods', 'shopCommission', 'shopGoods', 'withdrawal'] },
  }),
  DynamicBillFlow: definePage<import('./income/DynamicBillFlow').Params>(
    () => require('./income/DynamicBillFlow'),
    {
      requiredParams: ['typeStr'],
      deepLinkParams: { typeStr: 'text', title: 'text', startAt: 'text', endAt: 'text', source: 'text' },
    },
  ),
  IncomesHistoryMinShop: definePage(() => require('./income/IncomesHistoryMinShop')),
  IncomesHistoryRetailer: definePage(() => require('./income/IncomesHistoryRetailer')),
  MyShopIncomes: definePage(() => require('./income/MyShopIncomes')),
  O2OShopIncomes: definePage(() => require('./income/O2OShopIncomes')),
  WalletWithdrawal: definePage(() => require('./wallet/withdrawal/WalletWithdrawal')),

  RetailerAudit: definePage(() => require('./retailer/RetailerAudit')),
  RetailerCenter: definePage(() => require('./retailer/RetailerCenter'), { fullBleed: true }),
  RetailerCommissionBill: definePage(() => require('./retailer/RetailerCommissionBill')),
  RetailerCommissionOrder: definePage(() => require('./retailer/RetailerCommissionOrder')),
  RetailerList: definePage(() => require('./retailer/RetailerList')),
  RetailerOrder: definePage<import('./retailer/RetailerOrder').Params>(
    () => require('./retailer/RetailerOrder'),
    {
      deepLinkParams: { filterType: 'text', referType: 'text' },
    },
  ),
  RetailerRuleDesc: definePage(() => require('./retailer/RetailerRuleDesc')),
};

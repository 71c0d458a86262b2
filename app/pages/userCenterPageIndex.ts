import { page } from 'app/core/navigation/definePage';

export const userCenterPageIndex = {
  AboutHome: page(() => require('./account/about/AboutHome')),
  AboutUs: page(() => require('./account/about/AboutUs'), { path: 'about-us' }),
  AddAddress: page<import('./account/address/AddAddress/AddAddress').Params>(() =>
    require('./account/address/AddAddress/AddAddress'),
  ),
  Address: page<import('./account/address/Address/Address').Params>(
    () => require('./account/address/Address/Address'),
    { needsLogin: true },
  ),
  BindPhone: page(() => require('./account/settings/BindPhone'), { needsLogin: true }),
  CompanyRegister: page(() => require('./auth/companyRegister/CompanyRegister'), { isLogin: true }),
  ForgotPwd: page<import('./auth/register/ForgotPwd').Params>(() => require('./auth/register/ForgotPwd'), {
    isLogin: true,
    deepLinkParams: { isCompany: ['true'], isResignedEmployee: ['true'] },
  }),
  InfoSetting: page(() => require('./account/profile/InfoSetting')),
  Law: page(() => require('./account/about/Law')),
  LegalPrivacy: page(() => require('./account/about/LegalPrivacy')),
  MobileBind: page(() => require('./auth/social/MobileBind'), { isLogin: true }),
  OldBindMobile: page<import('./auth/bindMobile/OldBindMobile').Params>(
    () => require('./auth/bindMobile/OldBindMobile'),
    { needsLogin: true, isLogin: true },
  ),
  Register: page<import('./auth/register/Register').Params>(() => require('./auth/register/Register'), {
    isLogin: true,
    deepLinkParams: { isCompany: ['true'] },
  }),
  RegisterRule: page(() => require('./account/about/RegisterRule')),
  SocialSignUp: page<import('./auth/social/SocialSignUp').Params>(
    () => require('./auth/social/SocialSignUp'),
    { path: 'social-signup', isLogin: true },
  ),
  UpdatePwd: page(() => require('./account/settings/UpdatePwd'), { needsLogin: true }),
  UserFeedback: page(() => require('./account/feedback/UserFeedback'), { needsLogin: true }),
  UserSetting: page(() => require('./account/settings/UserSetting'), { needsLogin: true }),

  Footprint: page(() => require('./item/Footprint/Footprint'), { needsLogin: true }),

  Invoice: page<import('./account/invoice/Invoice/Invoice').Params>(
    () => require('./account/invoice/Invoice/Invoice'),
    { needsLogin: true },
  ),
  InvoiceQuery: page(() => require('./account/invoice/InvoiceQuery/InvoiceQuery'), { path: 'invoice-query' }),
  InvoiceQueryRst: page<import('./account/invoice/InvoiceQuery/InvoiceQueryRst').Params>(
    () => require('./account/invoice/InvoiceQuery/InvoiceQueryRst'),
    { requiredParams: ['queryRst'] },
  ),
  NewInvoice: page<import('./account/invoice/NewInvoice/NewInvoice').Params>(() =>
    require('./account/invoice/NewInvoice/NewInvoice'),
  ),

  EvaluationCenter: page<import('./review/EvaluationCenter').Params>(
    () => require('./review/EvaluationCenter'),
    { needsLogin: true, deepLinkParams: { activeTab: ['waitComment', 'commented'] } },
  ),
  EvaluationDetail: page<import('./review/EvaluationDetail').Params>(
    () => require('./review/EvaluationDetail'),
    { requiredParams: ['orderId'], deepLinkParams: { orderId: 'text', itemId: 'text' } },
  ),
  EvaluationPublish: page<import('./review/EvaluationPublish').Params>(
    () => require('./review/EvaluationPublish'),
    { needsLogin: true, requiredParams: ['skuOrder'] },
  ),
  ExpressInfo: page<import('./order/tracking/ExpressInfo').Params>(
    () => require('./order/tracking/ExpressInfo'),
    {
      requiredParams: ['shipmentSerialNo', 'shipmentCorpCode'],
      deepLinkParams: { shipmentSerialNo: 'text', shipmentCorpCode: 'text' },
    },
  ),
  MultiSubOrderList: page<import('./order/tracking/MultiSubOrderList').Params>(
    () => require('./order/tracking/MultiSubOrderList'),
    { requiredParams: ['platform', 'orderId'], deepLinkParams: { platform: 'text', orderId: 'text' } },
  ),
  RefundDetail: page<import('./order/RefundDetail/RefundDetail').Params>(
    () => require('./order/RefundDetail/RefundDetail'),
    { requiredParams: ['afterSaleId'], deepLinkParams: { afterSaleId: 'text' } },
  ),
  RefundList: page<import('./order/RefundList/RefundList').Params>(
    () => require('./order/RefundList/RefundList'),
    { needsLogin: true, deepLinkParams: { orderId: 'text', orderLevel: 'text' } },
  ),
  ShipmentQuery: page(() => require('./order/tracking/ShipmentQuery/ShipmentQuery'), {
    path: 'shipment-query',
  }),
  UpdateReceiver: page<import('./order/UpdateReceiver/UpdateReceiver').Params>(
    () => require('./order/UpdateReceiver/UpdateReceiver'),
    { requiredParams: ['orderId'], deepLinkParams: { orderId: 'text' } },
  ),

  ActivityAdv: page(() => require('./article/ActivityAdv')),
  ArbitrageExchange: page<import('./exchange/ArbitrageExchange/ArbitrageExchange').Params>(
    () => require('./exchange/ArbitrageExchange/ArbitrageExchange'),
    { needsLogin: true, deepLinkParams: { activeKey: ['certificate', 'order'] } },
  ),
  ArbitrageList: page<import('./exchange/ArbitrageList/ArbitrageList').Params>(
    () => require('./exchange/ArbitrageList/ArbitrageList'),
    { path: 'exchange-gift', deepLinkParams: { code: 'text' } },
  ),
  CouponExchange: page(() => require('./coupon/CouponExchange')),
  Coupons: page<import('./coupon/Coupons').Params>(() => require('./coupon/Coupons'), {
    needsLogin: true,
    deepLinkParams: { currentTab: 'text' },
  }),
  CouponsCenter: page(() => require('./coupon/CouponsCenter'), { needsLogin: true }),
  Donation: page<import('./coupon/Donation').Params>(() => require('./coupon/Donation'), {
    requiredParams: ['id', 'name'],
  }),
  MemberCenter: page(() => require('./member/MemberCenter'), { fullBleed: true }),
  MemberLevelDescription: page(() => require('./member/MemberLevelDescription'), { fullBleed: true }),
  QCodeList: page(() => require('./coupon/QCodeList/QCodeList')),

  CommissionRuleDesc: page(() => require('./commission/CommissionRuleDesc')),
  FullBusiness: page(() => require('./income/FullBusiness'), { needsLogin: 'employee' }),
  HistoryCommission: page(() => require('./income/HistoryCommission'), { needsLogin: 'employee' }),
  MicroCollege: page(() => require('./commission/MicroCollege')),
  Receipt: page<import('./income/Receipt').Params>(() => require('./income/Receipt'), {
    requiredParams: ['settleMonth'],
    deepLinkParams: { settleMonth: 'text' },
  }),
  RuleDesc: page(() => require('./commission/RuleDesc'), { needsLogin: 'employee' }),
  SalesMembershipRewards: page<import('./commission/SalesMembershipRewards').Params>(
    () => require('./commission/SalesMembershipRewards'),
    { deepLinkParams: { filterType: 'text', currentTab: 'text' } },
  ),
  SalesRank: page(() => require('./commission/SalesRank'), { needsLogin: 'employee' }),

  AuthPassword: page(() => require('./wallet/password/AuthPassword')),
  AuthPasswordInit: page(() => require('./wallet/password/AuthPasswordInit')),
  AuthPasswordReset: page(() => require('./wallet/password/AuthPasswordReset')),
  AuthPasswordRetrieve: page(() => require('./wallet/password/AuthPasswordRetrieve')),
  AuthReal: page(() => require('./wallet/realName/AuthReal')),
  BankCardEdit: page<import('./wallet/bankCard/BankCardEdit').Params>(
    () => require('./wallet/bankCard/BankCardEdit'),
    { replaceInHistory: true },
  ),
  BankCardList: page(() => require('./wallet/bankCard/BankCardList')),
  BillFlow: page<import('./income/BillFlow').Params>(() => require('./income/BillFlow'), {
    deepLinkParams: { kind: ['commission', 'goods', 'shopCommission', 'shopGoods', 'withdrawal'] },
  }),
  DynamicBillFlow: page<import('./income/DynamicBillFlow').Params>(
    () => require('./income/DynamicBillFlow'),
    {
      requiredParams: ['typeStr'],
      deepLinkParams: { typeStr: 'text', title: 'text', startAt: 'text', endAt: 'text', source: 'text' },
    },
  ),
  IncomesHistoryMinShop: page(() => require('./income/IncomesHistoryMinShop')),
  IncomesHistoryRetailer: page(() => require('./income/IncomesHistoryRetailer')),
  MyShopIncomes: page(() => require('./income/MyShopIncomes')),
  O2OShopIncomes: page(() => require('./income/O2OShopIncomes')),
  WalletWithdrawal: page(() => require('./wallet/withdrawal/WalletWithdrawal')),

  RetailerAudit: page(() => require('./retailer/RetailerAudit')),
  RetailerCenter: page(() => require('./retailer/RetailerCenter'), { fullBleed: true }),
  RetailerCommissionBill: page(() => require('./retailer/RetailerCommissionBill')),
  RetailerCommissionOrder: page(() => require('./retailer/RetailerCommissionOrder')),
  RetailerList: page(() => require('./retailer/RetailerList')),
  RetailerOrder: page<import('./retailer/RetailerOrder').Params>(() => require('./retailer/RetailerOrder'), {
    deepLinkParams: { filterType: 'text', referType: 'text' },
  }),
  RetailerRuleDesc: page(() => require('./retailer/RetailerRuleDesc')),
};

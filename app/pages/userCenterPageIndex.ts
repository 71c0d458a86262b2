import { page } from 'app/core/navigation/page';

export const userCenterPageIndex = {
  AboutHome: page(() => require('./user/about/AboutHome')),
  AboutUs: page(() => require('./user/about/AboutUs'), { path: 'about-us' }),
  AddAddress: page<import('./user/address/AddAddress/AddAddress').Params>(() =>
    require('./user/address/AddAddress/AddAddress'),
  ),
  Address: page<import('./user/address/Address/Address').Params>(
    () => require('./user/address/Address/Address'),
    { needsLogin: true },
  ),
  BindPhone: page(() => require('./user/setting/BindPhone'), { needsLogin: true }),
  CompanyRegister: page(() => require('./user/companyRegister/CompanyRegister'), { isLogin: true }),
  ForgotPwd: page<import('./user/register/ForgotPwd').Params>(() => require('./user/register/ForgotPwd'), {
    isLogin: true,
    deepLinkParams: { isCompany: ['true'], isResignedEmployee: ['true'] },
  }),
  InfoSetting: page(() => require('./user/InfoSetting/InfoSetting')),
  Law: page(() => require('./user/about/Law')),
  LegalPrivacy: page(() => require('./user/about/LegalPrivacy')),
  MobileBind: page(() => require('./user/social/MobileBind'), { isLogin: true }),
  OldBindMobile: page<import('./user/bindMobile/OldBindMobile').Params>(
    () => require('./user/bindMobile/OldBindMobile'),
    { needsLogin: true, isLogin: true },
  ),
  Register: page<import('./user/register/Register').Params>(() => require('./user/register/Register'), {
    isLogin: true,
    deepLinkParams: { isCompany: ['true'] },
  }),
  RegisterRule: page(() => require('./user/about/RegisterRule')),
  SocialSignUp: page<import('./user/social/SocialSignUp').Params>(
    () => require('./user/social/SocialSignUp'),
    { path: 'social-signup', isLogin: true },
  ),
  UpdatePwd: page(() => require('./user/setting/UpdatePwd'), { needsLogin: true }),
  UserFeedback: page(() => require('./user/feedback/UserFeedback'), { needsLogin: true }),
  UserSetting: page(() => require('./user/setting/UserSetting'), { needsLogin: true }),

  Footprint: page(() => require('./item/Footprint/Footprint'), { needsLogin: true }),

  Invoice: page<import('./user/invoice/Invoice/Invoice').Params>(
    () => require('./user/invoice/Invoice/Invoice'),
    { needsLogin: true },
  ),
  InvoiceQuery: page(() => require('./user/invoice/InvoiceQuery/InvoiceQuery'), { path: 'invoice-query' }),
  InvoiceQueryRst: page<import('./user/invoice/InvoiceQuery/InvoiceQueryRst').Params>(
    () => require('./user/invoice/InvoiceQuery/InvoiceQueryRst'),
    { requiredParams: ['queryRst'] },
  ),
  NewInvoice: page<import('./user/invoice/NewInvoice/NewInvoice').Params>(() =>
    require('./user/invoice/NewInvoice/NewInvoice'),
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
  MemberCenter: page(() => require('./me/member/MemberCenter'), { fullBleed: true }),
  MemberLevelDescription: page(() => require('./me/member/MemberLevelDescription'), { fullBleed: true }),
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

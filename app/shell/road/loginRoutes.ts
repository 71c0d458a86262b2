import type { RouteName } from 'app/pages';

/** The employee pages. */
export const FullBusinessList: RouteName[] = [
  'FullBusiness',
  'OrderRelated',
  'HistoryCommission',
  'SalesRank',
  'RuleDesc',
];

/** The report pages. */
export const DataCenterList: RouteName[] = ['DataCenter', 'DataAnalysis', 'DataVisitDetail'];

/** The routes that only a logged-in user sees. */
export const BlackList: RouteName[] = [
  'OrderList',
  'OrderDetail',
  'SaleService',
  'EvaluationPublish',
  'CouponsCenter',
  'Address',
  'Coupons',
  'Logistics',
  'RefundList',
  'InstallInfo',
  'UserSetting',
  'UpdatePwd',
  'CardPass',
  'BindPhone',
  'Cashier',
  'PreOrder',
  'News',
  'OldBindMobile',
  'ActivityList',
  'ArbitrageExchange',
  'UserFeedback',
  'Footprint',
  'EvaluationCenter',
  'Invoice',
  'IntegralExchange',
  ...FullBusinessList,
  ...DataCenterList,
];

export const needsLogin = (name: RouteName) => BlackList.includes(name);

/** The screens on which people log in. They belong to no account yet. */
const loginScreens: RouteName[] = [
  'Login',
  'LoginInner',
  'Register',
  'CompanyRegister',
  'OldBindMobile',
  'MobileBind',
  'SocialSignUp',
  'ForgotPwd',
];

export const isLoginScreen = (name: RouteName) => loginScreens.includes(name);

/*
 * Builds the menu of the Me tab as plain data, without rendering anything. `getMenu` turns a
 * viewer's roles into an ordered list of sections, some with fixed entries and some put together
 * per viewer. Entries hold functions instead of results: `open` receives the actions and `badge`
 * the counts from the caller when they are needed. That lets the fixed lists be created once, when
 * the module loads, before any navigation exists.
 */
import type { SvgType } from 'app/components/kit/Svg';
import type { ParamsArgument } from 'app/core/navigation/actions';
import type { Navigation } from 'app/core/navigation/navigation';
import type { Roles } from 'app/domain/person/roles';
import type { AuthStatus } from 'app/models/user/state';
import type { RouteName } from 'app/pages';

/** The user that the menu is built for. */
export interface Viewer extends Roles {
  authStatus: AuthStatus;
  /** The user may see the company's sales reports. */
  isReportAppUser: boolean;
  /** The user is currently in a partner shop. */
  isInPartnerShop: boolean;
}

/** Actions that the menu entries can call. */
export interface MenuActions {
  /**
   * Used by the entries made with `openScreen`. The other actions serve entries that need more
   * than a plain change of screen.
   */
  navigate: Navigation['navigate'];
  openShopInfo: () => unknown;
  openPayPassword: () => unknown;
  openChat: () => unknown;
  callUs: () => unknown;
}

/** Badge counts of menu entries. */
export interface BadgeCounts {
  unReadNoticeNum: number;
  /**
   * The count on 待审核曜推客, while `unReadNoticeNum` is the one on 总部通知.
   */
  auditRetailer: number;
}

export interface MenuEntry {
  title: string;
  icon: SvgType;
  /**
   * Entries without this function have no badge. It may return text as well as a number, so
   * callers can't assume a count.
   */
  badge?: (counts: BadgeCounts) => number | string;
  open: (menuActions: MenuActions) => unknown;
}

interface MenuSectionData {
  title: string;
  entries: MenuEntry[];
}

/**
 * Returns an `open` function that remembers its target and navigates only when called.
 * `openScreen('SalesOrderRelated', { refererType: 9 })` later calls `navigate` with those same two
 * arguments. The type parameter ties the params to the route, so wrong params for a screen fail to
 * compile.
 */
const openScreen =
  <Name extends RouteName>(...target: [Name, ...ParamsArgument<Name>]) =>
  ({ navigate }: MenuActions) =>
    navigate(...target);

/**
 * Lets a list contain `condition && entry`: a condition that is false leaves `false` behind, which
 * is dropped here while the order of the rest is kept. The conditions must be real booleans,
 * because other falsy values such as `undefined` would pass the filter.
 */
const withoutFalse = (...entries: (MenuEntry | false)[]) => entries.filter((entry) => entry !== false);

const merchantCenterEntries: MenuEntry[] = [
  { title: '我的收入', icon: 'wodefanli', open: openScreen('O2OShopIncomes') },
  { title: '订单管理', icon: 'fanlimingxi', open: openScreen('SellerOrderList') },
  { title: '退货款管理', icon: 'tuihuokuanguanli', open: openScreen('SellerRefundList') },
  {
    title: '总部通知',
    icon: 'guizeshuoming',
    badge: ({ unReadNoticeNum }) => unReadNoticeNum,
    open: openScreen('CentralNotif'),
  },
  { title: '历史账单', icon: 'lishifanli-', open: openScreen('SellerBill') },
  { title: '会员奖励', icon: 'huiyuanjiangli', open: openScreen('MemberShipReward') },
  { title: '产品佣金', icon: 'chanpinyongjin', open: openScreen('O2OCommissionRule') },
  {
    title: '店铺信息管理',
    icon: 'dianpuxinxi-',
    // A constant mark that doesn't depend on the counts.
    badge: () => 'i',
    open: ({ openShopInfo }) => openShopInfo(),
  },
  { title: '素材库', icon: 'sucaiku', open: openScreen('Material') },
];

/**
 * Shares several titles with `employeeShopEntries`, but the targets differ: 关联订单 passes a
 * `refererType` here, and 规则说明 opens another screen. Merging the two lists would change where
 * these entries lead.
 */
const getPromoterShopEntries = ({ isRetailerInShop }: Viewer) =>
  withoutFalse(
    { title: '我的收入', icon: 'wodefanli', open: openScreen('MyShopIncomes') },
    { title: '关联订单', icon: 'guanliandingdan', open: openScreen('SalesOrderRelated', { refererType: 9 }) },
    { title: '会员奖励', icon: 'huiyuanjiangli', open: openScreen('SalesMembershipRewards') },
    isRetailerInShop && { title: '产品佣金', icon: 'chanpinyongjin', open: openScreen('CommissionRuleDesc') },
    { title: '规则说明', icon: 'guizeshuoming', open: openScreen('RetailerRuleDesc') },
  );

const employeeShopEntries: MenuEntry[] = [
  { title: '我的收入', icon: 'wodefanli', open: openScreen('MyShopIncomes') },
  { title: '关联订单', icon: 'guanliandingdan', open: openScreen('SalesOrderRelated') },
  { title: '会员奖励', icon: 'huiyuanjiangli', open: openScreen('SalesMembershipRewards') },
  { title: '产品佣金', icon: 'chanpinyongjin', open: openScreen('CommissionRuleDesc') },
  { title: '佣金榜单', icon: 'yongjinbangdan', open: openScreen('SalesRank') },
  { title: '规则说明', icon: 'guizeshuoming', open: openScreen('RuleDesc') },
  { title: '历史收入', icon: 'lishiyongjin-', open: openScreen('IncomesHistoryMinShop') },
  { title: '微店学院', icon: 'weidianxueyuan', open: openScreen('DesignPage', { pageSrc: 'academy' }) },
  { title: '素材库', icon: 'sucaiku', open: openScreen('Material') },
];

/**
 * Shown to employees and shop owners alike. An employee gets the three entries without a
 * condition, and a shop owner gets five.
 */
const getPromoterEntries = ({ isO2OShop }: Viewer) =>
  withoutFalse(
    { title: '曜推客管理', icon: 'yaotuikeguanli', open: openScreen('RetailerList') },
    {
      title: '待审核曜推客',
      icon: 'daishenhetuike',
      badge: ({ auditRetailer }) => auditRetailer,
      open: openScreen('RetailerAudit'),
    },
    { title: '曜推客订单', icon: 'yaotuikedingdan', open: openScreen('RetailerOrder') },
    isO2OShop && {
      title: '支付佣金订单',
      icon: 'zhifuyongjindingdan',
      open: openScreen('RetailerCommissionOrder'),
    },
    isO2OShop && {
      title: '支付佣金账单',
      icon: 'zhifuyongjinzhangdan',
      open: openScreen('RetailerCommissionBill'),
    },
  );

const benefitEntries: MenuEntry[] = [
  { title: 'Q码专享', icon: 'Qmatongdao', open: openScreen('QCodeList') },
  { title: '我的优惠券', icon: 'wodeyouhuiquan', open: openScreen('Coupons') },
  { title: '我的活动', icon: 'wodehuodong', open: openScreen('ActivityList') },
  { title: '积分兑换', icon: 'jifenduihuan', open: openScreen('IntegralExchange') },
  { title: '积分商城', icon: 'jifenshangcheng1', open: openScreen('IntegralMall') },
  { title: '我的足迹', icon: 'wodezuji', open: openScreen('Footprint') },
];

/**
 * The last three entries open the same screen and differ only in `activeTab`.
 */
const reportEntries: MenuEntry[] = [
  { title: '数据中心', icon: 'shujuzhongxin', open: openScreen('DataCenter') },
  { title: '交易数据', icon: 'jiaoyishuju', open: openScreen('DataAnalysis', { activeTab: '' }) },
  { title: '商品数据', icon: 'jiaoyishuju', open: openScreen('DataAnalysis', { activeTab: 'item' }) },
  { title: '流量数据', icon: 'shujuliuliang', open: openScreen('DataAnalysis', { activeTab: 'visit' }) },
];

/** Guests also see the entries of the wallet. Tapping one opens the login. */
const hasWallet = ({ authStatus, isBuildState, isNormal }: Viewer) =>
  authStatus === 'guest' || (isBuildState && !isNormal);

function getSelfServiceEntries(viewer: Viewer) {
  // Together these pick the notice entry. Outside a partner shop it is 活动公告. Inside one, a shop
  // owner gets 店铺公告 and other viewers get no notice entry at all.
  const { isO2OShop, isInPartnerShop } = viewer;
  // Also true for guests, despite the name. A member needs built roles and must not be `isNormal`,
  // so the wallet entries stay away while the roles are still loading. Shop owners then keep only
  // 支付密码 of the three.
  const isSeller = hasWallet(viewer);
  return withoutFalse(
    { title: '发票查询', icon: 'fapiaochaxun', open: openScreen('InvoiceQuery') },
    { title: '发票管理', icon: 'fapiaoguanli', open: openScreen('Invoice') },
    { title: '收货地址', icon: 'shouhuodizhi', open: openScreen('Address') },
    isSeller && !isO2OShop && { title: '实名认证', icon: 'shimingrenzheng', open: openScreen('AuthReal') },
    isSeller && {
      title: '支付密码',
      icon: 'zhifumima',
      open: ({ openPayPassword }) => openPayPassword(),
    },
    isSeller &&
      !isO2OShop && { title: '绑定银行卡', icon: 'bangdingyinhangka', open: openScreen('BankCardList') },
    (isO2OShop || !isInPartnerShop) && {
      title: isInPartnerShop ? '店铺公告' : '活动公告',
      icon: 'huodonggonggao',
      open: openScreen('ActivityAdv'),
    },
  );
}

/**
 * Feedback is left out in a partner shop, which leaves three entries instead of four.
 */
const getContactEntries = ({ isInPartnerShop }: Viewer) =>
  withoutFalse(
    { title: '常见问题', icon: 'changjianwenti', open: openScreen('HelpCenter') },
    { title: '在线客服', icon: 'zaixiankefu2', open: ({ openChat }) => openChat() },
    { title: '售后热线', icon: 'shouhourexian', open: ({ callUs }) => callUs() },
    !isInPartnerShop && { title: '意见反馈', icon: 'yijianfankui', open: openScreen('UserFeedback') },
  );

/** Returns the menu on the Me tab, which depends on the user's roles. */
export function getMenu(viewer: Viewer): MenuSectionData[] {
  const { isO2OShop, isRetailer, isMiniShop, authStatus, isReportAppUser } = viewer;
  // Compares with 'member' and not with "isn't a guest", so a status that is still unknown doesn't
  // show the member sections.
  const isLogin = authStatus === 'member';
  // The order here is the order on screen. The conditions are independent, so a user with several
  // roles gets several shop sections. Entry lists are built even for hidden sections, so the
  // functions that build them must work for viewers without the matching role.
  const sections: [isShown: boolean, title: string, entries: MenuEntry[]][] = [
    [isO2OShop, '商家中心', merchantCenterEntries],
    [isRetailer, '我的店', getPromoterShopEntries(viewer)],
    [isMiniShop, '我的微店', employeeShopEntries],
    [isMiniShop || isO2OShop, '我的曜推客', getPromoterEntries(viewer)],
    [isLogin, '我的权益', benefitEntries],
    [isLogin && isReportAppUser, '数据中心', reportEntries],
    [true, '自助服务', getSelfServiceEntries(viewer)],
    [true, '联系我们', getContactEntries(viewer)],
  ];
  // Hidden sections become an empty array, which `flatMap` removes. The last two sections are
  // always shown, so the result is never empty.
  return sections.flatMap(([isShown, title, entries]) => (isShown ? [{ title, entries }] : []));
}

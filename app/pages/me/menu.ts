import type { SvgType } from 'app/components/kit/Svg';
import type { ParamsArgument } from 'app/core/navigation/actions';
import type { Navigation } from 'app/core/navigation/navigation';
import type { AuthStatus } from 'app/models/user/state';
import type { RouteName } from 'app/pages';
import type { Roles } from 'app/records/person/roles';

/** Whose menu it is. */
export interface Viewer extends Roles {
  visitor: AuthStatus;
  /** May read the reports on the whole mall. */
  isReportAppUser: boolean;
  /** A partner shop is current. */
  isInPartnerShop: boolean;
}

/** What the entries lead to. */
export interface MenuActions {
  navigate: Navigation['navigate'];
  openShopInfo: () => unknown;
  openPayPassword: () => unknown;
  openChat: () => unknown;
  callUs: () => unknown;
}

/** What waits behind some of them. */
export interface BadgeCounts {
  unReadNoticeNum: number;
  auditRetailer: number;
}

export interface Entry {
  title: string;
  icon: SvgType;
  badge?: (numbers: BadgeCounts) => number | string;
  open: (ways: MenuActions) => unknown;
}

interface Section {
  title: string;
  entries: Entry[];
}

const to =
  <Name extends RouteName>(...target: [Name, ...ParamsArgument<Name>]) =>
  ({ navigate }: MenuActions) =>
    navigate(...target);

const those = (...entries: (Entry | false)[]) => entries.filter((entry) => entry !== false);

const merchantCentre: Entry[] = [
  { title: '我的收入', icon: 'wodefanli', open: to('O2OShopIncomes') },
  { title: '订单管理', icon: 'fanlimingxi', open: to('SellerOrderList') },
  { title: '退货款管理', icon: 'tuihuokuanguanli', open: to('SellerRefundList') },
  {
    title: '总部通知',
    icon: 'guizeshuoming',
    badge: ({ unReadNoticeNum }) => unReadNoticeNum,
    open: to('CentralNotif'),
  },
  { title: '历史账单', icon: 'lishifanli-', open: to('SellerBill') },
  { title: '会员奖励', icon: 'huiyuanjiangli', open: to('MemberShipReward') },
  { title: '产品佣金', icon: 'chanpinyongjin', open: to('O2OCommissionRule') },
  {
    title: '店铺信息管理',
    icon: 'dianpuxinxi-',
    badge: () => 'i',
    open: ({ openShopInfo }) => openShopInfo(),
  },
  { title: '素材库', icon: 'sucaiku', open: to('Material') },
];

const promotersShop = ({ isRetailerInShop }: Viewer) =>
  those(
    { title: '我的收入', icon: 'wodefanli', open: to('MyShopIncomes') },
    { title: '关联订单', icon: 'guanliandingdan', open: to('SalesOrderRelated', { refererType: 9 }) },
    { title: '会员奖励', icon: 'huiyuanjiangli', open: to('SalesMembershipRewards') },
    isRetailerInShop && { title: '产品佣金', icon: 'chanpinyongjin', open: to('CommissionRuleDesc') },
    { title: '规则说明', icon: 'guizeshuoming', open: to('RetailerRuleDesc') },
  );

const microShop: Entry[] = [
  { title: '我的收入', icon: 'wodefanli', open: to('MyShopIncomes') },
  { title: '关联订单', icon: 'guanliandingdan', open: to('SalesOrderRelated') },
  { title: '会员奖励', icon: 'huiyuanjiangli', open: to('SalesMembershipRewards') },
  { title: '产品佣金', icon: 'chanpinyongjin', open: to('CommissionRuleDesc') },
  { title: '佣金榜单', icon: 'yongjinbangdan', open: to('SalesRank') },
  { title: '规则说明', icon: 'guizeshuoming', open: to('RuleDesc') },
  { title: '历史收入', icon: 'lishiyongjin-', open: to('IncomesHistoryMinShop') },
  { title: '微店学院', icon: 'weidianxueyuan', open: to('DesignPage', { pageSrc: 'academy' }) },
  { title: '素材库', icon: 'sucaiku', open: to('Material') },
];

const promoters = ({ isO2OShop }: Viewer) =>
  those(
    { title: '曜推客管理', icon: 'yaotuikeguanli', open: to('RetailerList') },
    {
      title: '待审核曜推客',
      icon: 'daishenhetuike',
      badge: ({ auditRetailer }) => auditRetailer,
      open: to('RetailerAudit'),
    },
    { title: '曜推客订单', icon: 'yaotuikedingdan', open: to('RetailerOrder') },
    isO2OShop && { title: '支付佣金订单', icon: 'zhifuyongjindingdan', open: to('RetailerCommissionOrder') },
    isO2OShop && { title: '支付佣金账单', icon: 'zhifuyongjinzhangdan', open: to('RetailerCommissionBill') },
  );

const benefits: Entry[] = [
  { title: 'Q码专享', icon: 'Qmatongdao', open: to('QCodeList') },
  { title: '我的优惠券', icon: 'wodeyouhuiquan', open: to('Coupons') },
  { title: '我的活动', icon: 'wodehuodong', open: to('ActivityList') },
  { title: '积分兑换', icon: 'jifenduihuan', open: to('IntegralExchange') },
  { title: '积分商城', icon: 'jifenshangcheng1', open: to('IntegralMall') },
  { title: '我的足迹', icon: 'wodezuji', open: to('Footprint') },
];

const reports: Entry[] = [
  { title: '数据中心', icon: 'shujuzhongxin', open: to('DataCenter') },
  { title: '交易数据', icon: 'jiaoyishuju', open: to('DataAnalysis', { activeTab: '' }) },
  { title: '商品数据', icon: 'jiaoyishuju', open: to('DataAnalysis', { activeTab: 'item' }) },
  { title: '流量数据', icon: 'shujuliuliang', open: to('DataAnalysis', { activeTab: 'visit' }) },
];

/** Guests see the wallet's entries too, and log in for them. */
const hasWallet = ({ visitor, isBuildState, isNormal }: Viewer) =>
  visitor === 'guest' || (isBuildState && !isNormal);

function selfService(viewer: Viewer) {
  const { isO2OShop, isInPartnerShop } = viewer;
  const isSeller = hasWallet(viewer);
  return those(
    { title: '发票查询', icon: 'fapiaochaxun', open: to('InvoiceQuery') },
    { title: '发票管理', icon: 'fapiaoguanli', open: to('Invoice') },
    { title: '收货地址', icon: 'shouhuodizhi', open: to('Address') },
    isSeller && !isO2OShop && { title: '实名认证', icon: 'shimingrenzheng', open: to('AuthReal') },
    isSeller && {
      title: '支付密码',
      icon: 'zhifumima',
      open: ({ openPayPassword }) => openPayPassword(),
    },
    isSeller && !isO2OShop && { title: '绑定银行卡', icon: 'bangdingyinhangka', open: to('BankCardList') },
    (isO2OShop || !isInPartnerShop) && {
      title: isInPartnerShop ? '店铺公告' : '活动公告',
      icon: 'huodonggonggao',
      open: to('ActivityAdv'),
    },
  );
}

const contact = ({ isInPartnerShop }: Viewer) =>
  those(
    { title: '常见问题', icon: 'changjianwenti', open: to('HelpCenter') },
    { title: '在线客服', icon: 'zaixiankefu2', open: ({ openChat }) => openChat() },
    { title: '售后热线', icon: 'shouhourexian', open: ({ callUs }) => callUs() },
    !isInPartnerShop && { title: '意见反馈', icon: 'yijianfankui', open: to('UserFeedback') },
  );

/** The ways on from the user's own tab, below their orders: those of their roles, and nobody else's. */
export function menuOf(viewer: Viewer): Section[] {
  const { isO2OShop, isRetailer, isMiniShop, visitor, isReportAppUser } = viewer;
  const isLogin = visitor === 'member';
  const sections: [isShown: boolean, title: string, entries: Entry[]][] = [
    [isO2OShop, '商家中心', merchantCentre],
    [isRetailer, '我的店', promotersShop(viewer)],
    [isMiniShop, '我的微店', microShop],
    [isMiniShop || isO2OShop, '我的曜推客', promoters(viewer)],
    [isLogin, '我的权益', benefits],
    [isLogin && isReportAppUser, '数据中心', reports],
    [true, '自助服务', selfService(viewer)],
    [true, '联系我们', contact(viewer)],
  ];
  return sections.flatMap(([isShown, title, entries]) => (isShown ? [{ title, entries }] : []));
}

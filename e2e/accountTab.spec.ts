import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';

/**
 * Entries of the Me tab, with the route that each of them opens. Users further down list only the entries that the
 * users above them don't have.
 */
const menuEntries: Record<string, [who: string, Record<string, string>]> = {
  '13800000001': [
    'as a customer',
    {
      扫一扫: 'Camera',
      设置: 'UserSetting',
      消息: 'News',
      头像: 'UserSetting',
      会员权益: 'MemberCenter',
      全部订单: 'OrderList',
      待付款: 'OrderList',
      待评价: 'EvaluationCenter',
      '退货/售后': 'RefundList',
      最新物流: 'ExpressInstall',
      Q码专享: 'QCodeList',
      我的优惠券: 'Coupons',
      我的活动: 'ActivityList',
      积分兑换: 'IntegralExchange',
      积分商城: 'IntegralMall',
      我的足迹: 'Footprint',
      发票查询: 'InvoiceQuery',
      发票管理: 'Invoice',
      收货地址: 'Address',
      活动公告: 'ActivityAdv',
      常见问题: 'HelpCenter',
      意见反馈: 'UserFeedback',
    },
  ],
  '13800000002': [
    'as an employee',
    {
      我的账单: 'BillFlow',
      余额提现: 'WalletWithdrawal',
      我的收入: 'MyShopIncomes',
      关联订单: 'SalesOrderRelated',
      会员奖励: 'SalesMembershipRewards',
      产品佣金: 'CommissionRuleDesc',
      佣金榜单: 'SalesRank',
      规则说明: 'RuleDesc',
      历史收入: 'IncomesHistoryMinShop',
      微店学院: 'DesignPage',
      素材库: 'Material',
      曜推客管理: 'RetailerList',
      待审核曜推客: 'RetailerAudit',
      曜推客订单: 'RetailerOrder',
      实名认证: 'AuthReal',
      支付密码: 'AuthPassword',
      绑定银行卡: 'BankCardList',
    },
  ],
  '13800000004': ['as a promoter', { 曜推客权益: 'RetailerCenter', 规则说明: 'RetailerRuleDesc' }],
  '13800000005': [
    'as the owner of a shop',
    {
      我的收入: 'O2OShopIncomes',
      订单管理: 'SellerOrderList',
      退货款管理: 'SellerRefundList',
      总部通知: 'CentralNotif',
      历史账单: 'SellerBill',
      会员奖励: 'MemberShipReward',
      产品佣金: 'O2OCommissionRule',
      店铺信息管理: 'O2OShopInfo',
      支付佣金订单: 'RetailerCommissionOrder',
      支付佣金账单: 'RetailerCommissionBill',
      店铺公告: 'ActivityAdv',
    },
  ],
  '13800000007': [
    'as a user with access to reports',
    { 交易数据: 'DataAnalysis', 商品数据: 'DataAnalysis', 流量数据: 'DataAnalysis' },
  ],
};

for (const [mobile, [who, routes]] of Object.entries(menuEntries)) {
  test.describe(who, () => {
    test.use({ as: mobile });
    test('every entry of the Me tab opens its screen, and back returns to the tab', async ({ app }) => {
      await app.tap('我');
      for (const [text, route] of Object.entries(routes)) {
        await app.tap(text);
        expect([text, ...(await app.routes())]).toEqual([text, 'Me', route]);
        await app.back();
      }
      expect(await app.routes()).toEqual(['Me']);
    });
  });
}

test('a guest who taps an entry of the Me tab logs in and lands on its screen', async ({ app }) => {
  await app.tap('我');
  await app.tap('常见问题');
  await logInByCode(app, '13800000002');
  expect(await app.routes()).toEqual(['Me', 'HelpCenter']);
  await app.back();
  await app.waitForText('余额提现');
  await app.waitForText('V2');
});

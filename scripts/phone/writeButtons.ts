import type { RouteName } from 'app/pages/index';

/** The label of a button to press, or a field to fill in. */
type Step = string | [field: string, text: string];

export interface WriteButton {
  route: RouteName;
  params?: object;
  /** The steps that lead to the button. The last step presses the button itself. */
  steps: Step[];
  /** The end of the endpoint's path that the button calls. */
  call: string;
}

export const createOrderButton = (skuId: number): WriteButton => ({
  call: 'quorvel/order',
  route: 'PreOrder',
  params: { skuIdAndQuantity: [{ skuId, quantity: 1 }] },
  steps: ['提交订单'],
});
export const createExchangeButton = (skuId: number): WriteButton => ({
  call: 'integral/create',
  route: 'Address',
  params: { skuId, forSelect: 'Exchange' },
  steps: ['确认兑换'],
});
export const createAddToCartButton = (itemId: number): WriteButton => ({
  call: 'quorvel/carts',
  route: 'Item',
  params: { itemId },
  steps: ['加入购物车', '确定'],
});

const refundSteps: Step[] = ['*退款原因', '其他', ['金额', '1'], ['具体原因', '好的'], '提交'];

/** All buttons and screens that send a write which must not be repeated, such as an order. Add new ones here. */
export const writeButtons: WriteButton[] = [
  createOrderButton(1010201),
  createExchangeButton(9030101),
  {
    call: 'give-away/v2',
    route: 'Donation',
    steps: [['手机号', '13800000002'], ['验证码', 'abcd'], '确认转赠'],
  },
  { call: 'return/confirmed', route: 'SaleService', steps: refundSteps },
  { call: 'return/confirmed', route: 'SellerSaleService', steps: refundSteps },
  { call: 'api/comment', route: 'EvaluationPublish', steps: [['评价内容', '好的'], '提交'] },
  {
    call: 'api/feedback',
    route: 'UserFeedback',
    steps: [['宝贵意见', '屏幕太暗了'], ['手机号', '13800000001'], '提交'],
  },
  { call: 'order/remark', route: 'SellerOrderNote', steps: [['请输入备注', '好的'], '提交'] },
  { call: 'certificates/code', route: 'ArbitrageList', params: { code: 'GIFT3000' }, steps: [] },
  { call: 'buyer/create', route: 'Item', params: { itemId: 11104 }, steps: ['立即预约', '确定'] },
  {
    call: 'withdrawal',
    route: 'WalletWithdrawal',
    steps: [['提现金额', '100'], '立即提现', ['支付密码', '123456'], '确定'],
  },
  {
    call: 'quick/1303',
    route: 'GoldPay',
    steps: [
      ['账户名称', '林小满'],
      ['身份证', '370202199005201002'],
      ['手机号码', '13800000001'],
      '发送验证码',
      ['验证码', '123456'],
      '确认付款',
    ],
  },
];

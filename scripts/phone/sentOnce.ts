import type { RouteName } from 'app/pages';
import { exampleParams } from '../exampleParams';
import { visitorOf } from '../visitorOf';
import { HeldLine } from './HeldLine';
import { Phone } from './Phone';
import { walk } from './walk';

const SHOPPER = '13800000001';
const CALM_MS = 5000;

/** What is pressed, or typed into a field. */
type Step = string | [field: string, text: string];

interface Button {
  route: RouteName;
  params?: object;
  /** The way to it; the last is the button itself. */
  steps: Step[];
  /** The call that it makes. */
  call: string;
}

const REQUEST: Step[] = ['*退款原因', '其他', ['金额', '1'], ['具体原因', '好的'], '提交'];

/** Each button, or screen that is opened, that sends what nothing takes back. A new one has its line here. */
const buttons: Button[] = [
  { call: 'quorvel/order', route: 'PreOrder', steps: ['提交订单'] },
  {
    call: 'integral/create',
    route: 'Address',
    params: { skuId: 9030101, forSelect: 'Exchange' },
    steps: ['确认兑换'],
  },
  {
    call: 'give-away/v2',
    route: 'Donation',
    steps: [['手机号', '13800000002'], ['验证码', 'abcd'], '确认转赠'],
  },
  { call: 'return/confirmed', route: 'SaleService', steps: REQUEST },
  { call: 'return/confirmed', route: 'SellerSaleService', steps: REQUEST },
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

const nameOf = ({ route, steps }: Button) => [route, ...steps.slice(-1)].join(': ');

/** Opens the screen as anew and goes to the button; answers whether it was there to be pressed. */
async function press(phone: Phone, { route, params = exampleParams[route], steps }: Button) {
  await phone.open(route, structuredClone(params));
  try {
    for (const step of steps) {
      if (typeof step === 'string') await phone.press(step);
      else await phone.fill(...step);
    }
    return true;
  } catch {
    return false;
  }
}

/** Somebody leaves while the answer is on its way, comes back and does the same again: the mall has it once. */
async function pressAgain(script: string): Promise<string[]> {
  const faults: string[] = [];
  for (const visitor of new Set(buttons.map(({ route }) => visitorOf(route)))) {
    const line = new HeldLine();
    const phone = await Phone.start(script, visitor, { line: line.carry });
    for (const button of buttons.filter(({ route }) => visitorOf(route) === visitor)) {
      line.hold(button.call);
      const isThere = await press(phone, button);
      if (!isThere || line.done !== 1) faults.push(`${nameOf(button)} does nothing: ${phone.screen.text()}`);
      await phone.open('Home');
      await press(phone, button);
      if (line.done > 1) faults.push(`${nameOf(button)} does it twice for who leaves and comes back`);
      line.letGo();
      await phone.pass(CALM_MS);
      await phone.open('Home');
    }
    faults.push(...phone.takeFaults());
    await phone.end();
  }
  return faults;
}

/** What a button leads to while its answer for something else is on its way, or once that has come. */
function besideAnother(leadsTo: string, [first, second]: [Button, Button], hasCome = false) {
  const line = new HeldLine();
  const go = async (phone: Phone) => {
    line.hold(first.call);
    await press(phone, first);
    line.holdNoMore();
    await phone.open('Home');
    await press(phone, second);
    if (hasCome) line.letGo();
    await phone.settled();
  };
  return walk(leadsTo, go, SHOPPER, { line: line.carry });
}

const order = (skuId: number): Button => ({
  call: 'quorvel/order',
  route: 'PreOrder',
  params: { skuIdAndQuantity: [{ skuId, quantity: 1 }] },
  steps: ['提交订单'],
});
const addition = (itemId: number): Button => ({
  call: 'quorvel/carts',
  route: 'Item',
  params: { itemId },
  steps: ['加入购物车', '确定'],
});

export const sentOnce = {
  'a button that is pressed again before its answer': pressAgain,
  'an order beside one on its way': besideAnother('收银台', [order(1010201), order(1710101)]),
  'an order that has come through over the same goods': besideAnother(
    '去支付',
    [order(1010201), order(1010201)],
    true,
  ),
  'goods for the cart beside others on their way': besideAnother('加入购物车成功', [
    addition(10102),
    addition(17101),
  ]),
};

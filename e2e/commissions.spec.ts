import { amountFormat } from 'app/core/format/money';
import { CASES } from 'backend/records/cases';
import { earningsOf } from 'backend/records/ledger/earnings';
import { DAY } from 'backend/records/seeded';
import { logIn } from '../scripts/browser/visitor';
import { journey } from './journey';
import { play } from './play';

const PROMOTER = { id: 1004, mobile: '13800000004' };

journey.use({ as: '13800000001' });

journey('an order through a promoter’s link earns them a commission', async ({ app, mall, context }) => {
  const { book } = mall.server.state;
  await app.open('Item', { itemId: CASES.reduction, shareId: `U${PROMOTER.id}` });
  await app.open('PreOrder', { skuIdAndQuantity: [{ skuId: CASES.reduction * 100 + 1, quantity: 1 }] });
  await app.tap('提交订单');
  await app.sees('收银台');
  const orderId = book.orders.at(-1)?.id ?? 0;
  await play(mall, 'pay', { orderId });
  await play(mall, 'ship', { orderId });

  await logIn(context, mall, PROMOTER.mobile);
  await app.start(mall.address);
  const seesCommission = async (state: string) => {
    await app.open('SalesOrderRelated', { orderId });
    await app.sees('林小满');
    await app.sees(state);
    await app.back();
  };
  await seesCommission('待结算');
  const [{ amount }] = earningsOf(mall.server.state, PROMOTER.id).filter(({ order }) => order.id === orderId);
  await app.open('SalesOrderRelated', { refererType: 9 });
  await app.sees(`¥${amountFormat(amount)}`);
  await app.back();
  await app.advanceTime(42 * DAY);
  await seesCommission('应结算');
  await app.advanceTime(45 * DAY);
  await seesCommission('已结算');
});

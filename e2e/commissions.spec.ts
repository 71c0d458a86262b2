import { amountFormat } from 'app/core/format/money';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { getEarnings } from 'backend/domain/commissions/earnings';
import { DAY } from 'backend/domain/seededRandom';
import { logIn } from '../scripts/browser/browserSetup';
import { test } from './fixtures';
import { simulateEvent } from './simulateEvent';

const PROMOTER = { id: 1004, mobile: '13800000004' };

test.use({ as: '13800000001' });

test("an order from a promoter's share link earns them a commission", async ({ app, backend, context }) => {
  const { ledger } = backend.server.state;
  await app.open('Item', { itemId: TEST_ITEMS.reduction, shareId: `U${PROMOTER.id}` });
  await app.open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }] });
  await app.tap('提交订单');
  await app.waitForText('收银台');
  const orderId = ledger.orders.at(-1)?.id ?? 0;
  await simulateEvent(backend, 'pay', { orderId });
  await simulateEvent(backend, 'ship', { orderId });

  await logIn(context, backend, PROMOTER.mobile);
  await app.start(backend.url);
  const seesCommission = async (state: string) => {
    await app.open('SalesOrderRelated', { orderId });
    await app.waitForText('林小满');
    await app.waitForText(state);
    await app.back();
  };
  await seesCommission('待结算');
  const [{ amount }] = getEarnings(backend.server.state, PROMOTER.id).filter(
    ({ order }) => order.id === orderId,
  );
  await app.open('SalesOrderRelated', { refererType: 9 });
  await app.waitForText(`¥${amountFormat(amount)}`);
  await app.back();
  await app.advanceTime(42 * DAY);
  await seesCommission('应结算');
  await app.advanceTime(45 * DAY);
  await seesCommission('已结算');
});

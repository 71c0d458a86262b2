import { expect, journey } from './journey';
import { logInByCode } from './logInByCode';

journey(
  "a guest's goods come along to the account, without the service that was removed",
  async ({ app }) => {
    await app.open('Item', { itemId: 10101 });
    await app.tap('加入购物车');
    await app.tap('一年期');
    await app.tap('确定');
    await app.tap('购物车');
    await app.sees('延保一年期');
    await app.tap('删除');
    await expect(app.frame.getByText('延保一年期')).toHaveCount(0);

    await app.tap('去结算');
    await logInByCode(app, '13800000001');
    await app.sees('合并购物车成功');
    await app.sees('512升');
  },
);

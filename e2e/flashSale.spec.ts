import { journey } from './journey';

journey.use({ as: '13800000001' });

journey('a flash sale is followed from the reminder to the order at its price', async ({ app }) => {
  const times = Array.from({ length: 12 }, (_, place) => `${2 * place}:00`);
  await app.open('SecKilling', { times });
  await app.tap('即将开始');
  await app.tap('提醒我');
  await app.tap('确定');
  await app.sees('设置提示成功');
  await app.sees('已提醒');
  await app.open('SecKilling');
  await app.sees('抢购中');
  await app.open('ActivityList');
  await app.tap('秒杀(1)');
  await app.sees('距开抢还有');
  await app.passTime(2 * 60 * 60 * 1000);
  await app.sees('距结束');
  await app.tap('立即秒杀');
  await app.sees('剩余20件');
  await app.tap('立即抢购');
  await app.tap('立即抢购');
  await app.sees('订单确认');
  await app.tap('提交订单');
  await app.sees('479.00');
  await app.tap('模拟支付');
  await app.sees('支付成功');
});

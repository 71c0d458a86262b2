import { journey } from './journey';

journey.use({ as: '13800000001' });

journey('a reminder of a flash sale stands among the activities until the sale begins', async ({ app }) => {
  const times = Array.from({ length: 12 }, (_, place) => `${2 * place}:00`);
  await app.open('SecKilling', { times });
  await app.tap('即将开始');
  await app.tap('提醒我');
  await app.tap('确定');
  await app.sees('设置提示成功');
  await app.sees('已提醒');
  await app.open('ActivityList');
  await app.tap('秒杀(1)');
  await app.sees('距开抢还有');
  await app.passTime(2 * 60 * 60 * 1000);
  await app.sees('距结束');
  await app.tap('立即秒杀');
  await app.sees('剩余20件');
});

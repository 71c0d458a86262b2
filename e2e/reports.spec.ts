import { expect, journey } from './journey';

journey.describe('who may read the reports', () => {
  journey.use({ as: '13800000007' });
  journey("sees a channel's traffic beside yesterday's", async ({ app }) => {
    await app.open('DataAnalysis', { activeTab: 'visit' });
    await app.tap('浏览量');
    await app.sees('同比昨天');
    await app.tap('全部');
    await app.tap('安卓');
    await app.tap('确定');
    await app.sees('安卓');
    await app.sees('昨天');
    await app.tap('渠道分布图');
    await app.sees('安卓 4');
  });
});

journey.describe('who may not', () => {
  journey.use({ as: '13800000001' });
  journey('is told so and led back one screen', async ({ app }) => {
    await app.open('MemberCenter');
    await app.open('DataVisitDetail', { type: 'uv' });
    await app.sees('您无权查看此页面');
    await app.settled();
    expect(await app.routes()).toEqual(['Home', 'MemberCenter']);
  });
});

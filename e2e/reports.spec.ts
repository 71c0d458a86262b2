import { formatDate } from 'backend/domain/beijingTime';
import { expect, test } from './fixtures';

test.describe('with access to the reports', () => {
  test.use({ as: '13800000007' });
  test("a channel's page views are shown next to yesterday's", async ({ app }) => {
    await app.open('DataAnalysis', { activeTab: 'visit' });
    await app.tap('浏览量');
    await app.waitForText('同比昨天');
    await app.tap('全部');
    await app.tap('安卓');
    await app.tap('确定');
    await app.waitForText('安卓');
    await app.waitForText('昨天');
    await app.tap('渠道分布图');
    await expect(app.frame.getByText(/安卓 \d/)).toBeVisible();
  });

  test('when a new day starts, the chart shows it and compares it with the day before', async ({
    app,
    backend,
  }) => {
    await app.open('DataVisitDetail', { type: 'pv' });
    const firstDay = formatDate(backend.server.state.now());
    await app.waitForText(firstDay);
    await app.advanceTime(86_400_000);
    await app.waitForText(formatDate(backend.server.state.now()));
    await app.waitForText('昨天');
    const charts = backend.server.state.recordedRequests.filter(({ path }) =>
      path.endsWith('/visit/trend/chart'),
    );
    expect(charts).toHaveLength(2);
    expect(charts.at(-1)?.query).toMatchObject({ dateCompared: firstDay });
  });

  test("a date that the user selects isn't replaced when a new day starts", async ({ app, backend }) => {
    await app.open('DataVisitDetail', { type: 'pv' });
    const year = new Date(backend.server.state.now()).getFullYear() - 2;
    await app.tap('昨天');
    await app.tap(`${year}年`);
    const release = backend.holdResponse('GET /api/quorvel/report/app/visit/trend/chart', { times: 1 });
    const refreshStarted = app.page.waitForRequest(/trend.chart/);
    await app.advanceTime(86_400_000);
    await refreshStarted;
    await app.frame.getByText('确定').click();
    await app.waitForText(`${year}-`);
    release();
    await app.settled();
    await expect(app.frame.getByText(`${year}-`)).toBeVisible();
  });

  test('after an error, the report shows neither zeros nor the chart of another day', async ({
    app,
    backend,
  }) => {
    backend.addFault('GET /api/quorvel/report/app/visit/analytic 503');
    await app.open('DataVisitDetail', { type: 'uv' });
    await app.waitForText('加载失败，点击重试');
    backend.server.state.faults.length = 0;
    await app.tap('加载失败，点击重试');
    await app.waitForText('同比昨天');

    backend.addFault('GET /api/quorvel/report/app/visit/trend/chart 503');
    await app.tap('昨天');
    const year = new Date(backend.server.state.now()).getFullYear() - 2;
    await app.tap(`${year}年`);
    await app.tap('确定');
    await app.waitForText(`${year}-`);
    backend.server.state.faults.length = 0;
    await app.tap('重新加载');
    await expect(app.page.getByText('重新加载')).toHaveCount(0);
  });
});

test.describe('without access to the reports', () => {
  test.use({ as: '13800000001' });
  test('a user without access to the reports sees a message and returns to the previous screen', async ({
    app,
  }) => {
    await app.open('MemberCenter');
    await app.open('DataVisitDetail', { type: 'uv' });
    await app.waitForText('您无权查看此页面');
    await app.settled();
    expect(await app.routes()).toEqual(['Home', 'MemberCenter']);
  });
});

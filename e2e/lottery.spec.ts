import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';

test('a guest logs in to take part in the lottery, and enters an address for the prize', async ({
  app,
  backend,
}) => {
  await app.open('DesignPage', { pageSrc: 'member-day' });
  await app.tap('关闭');
  await app.tap('立即');
  await logInByCode(app, '13800000001');
  await app.tap('立即');
  await app.frame.getByText('请填写奖品收货信息').click();
  await app.type('姓 名:', '林小满');
  await app.type('手机号:', '13800000001');
  await app.type('地 址:', '香港中路61号');
  await app.tap('确认');
  await expect(app.frame.getByText('恭喜您获得')).toHaveCount(0);
  const [{ wins }] = backend.server.state.lotteries;
  expect(wins[0].receiver).toMatchObject({ receiveUserName: '林小满', detail: '香港中路61号' });
});

test('a guest who enters a code gets its coupon after logging in', async ({ app, backend }) => {
  await app.open('DesignPage', { pageSrc: 'member-day' });
  await app.tap('关闭');
  await app.type('请输入口令', '会员日快乐');
  await app.tap('领券');
  await logInByCode(app, '13800000001');
  await app.waitForText('恭喜您！优惠券已放入您的优惠券中心');
  const claims = backend.server.state.recordedRequests.filter(({ path }) =>
    path.endsWith('/receive-by-command'),
  );
  expect(claims.map(({ query }) => query)).toEqual([{ id: '9401', command: '会员日快乐' }]);
});

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('a user who left the page during a draw is asked for the address on the next visit', async ({
    app,
  }) => {
    await app.open('DesignPage', { pageSrc: 'member-day' });
    await app.tap('立即');
    await app.back();
    await app.open('DesignPage', { pageSrc: 'member-day' });
    await app.frame.getByText('立即').scrollIntoViewIfNeeded();
    await app.waitForText('请填写奖品收货信息');
  });

  test('unfolding the phone keeps the open form, the scroll position and the entered text', async ({
    app,
    page,
  }) => {
    await app.open('DesignPage', { pageSrc: 'member-day' });
    await app.type('请输入口令', '会员日');
    await app.tap('立即');
    await app.frame.getByText('请填写奖品收货信息').click();
    await app.type('姓 名:', '林小满');
    await page.setViewportSize({ width: 590, height: 844 });
    await app.settled();
    await expect(app.frame.getByLabel('姓 名:')).toHaveValue('林小满');
    await expect(app.frame.getByPlaceholder('请输入口令')).toHaveValue('会员日');
    await expect(app.frame.getByText('立即')).toBeInViewport();
  });
});

import { test } from './fixtures';

test('after an error, the user can continue to select a region', async ({ app, backend }) => {
  await app.open('Gallery', { section: 'Popups' });
  await app.tap('选择地区');
  backend.addFault('GET /api/address/* 500');
  await app.tap('浙江省');
  await app.waitForText('当前网络异常，请稍后重试');

  backend.server.state.faults.length = 0;
  await app.tap('重新加载');
  await app.tap('杭州市');
  await app.tap('余杭区');
  await app.waitForText('浙江省 杭州市 余杭区');
});

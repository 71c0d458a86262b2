import { getIphoneUserAgent } from '../scripts/browser/browserSetup';
import { expect, test } from './fixtures';

test.use({ edition: 'web', as: '13800000001', link: '/item?itemId=10102' });

test('in Safari, back closes an open dialog first and then leaves the page', async ({ safari }) => {
  await safari.tap('购物车');
  await expect.poll(safari.url).toBe('/ItemCart');
  await safari.tap('编辑');
  await safari.tap('全选');
  await safari.tap('删除');
  await safari.sees('确定要删除吗?');
  await safari.back();
  await safari.sees('完成');
  await expect.poll(safari.url).toBe('/ItemCart');
  await safari.back();
  await safari.sees('立即购买');
  await expect.poll(safari.url).toBe('/item?itemId=10102');
});

test('in Safari, back closes the privacy policy that a first-time visitor has opened', async ({
  safari,
  backend,
}) => {
  await safari.run('localStorage.clear()');
  await safari.go(backend.url);
  await safari.tap('《隐私政策》');
  await safari.sees('同意并继续');
  await safari.back();
  await safari.sees('同意并接受');
});

test("in Safari, back never returns to a payment provider's page", async ({ safari }) => {
  await safari.tap('立即购买');
  await safari.tap('确定');
  await safari.tap('提交订单');
  await safari.tap('支付宝');
  await safari.tap('取消付款');
  await safari.tap('重新支付');
  await safari.tap('银联');
  await safari.tap('确认付款');
  await safari.sees('支付成功');
  await safari.back();
  await safari.sees('订单详情');
  await safari.back();
  await safari.sees('我的订单');
});

test.describe('in WeChat on an iPhone', () => {
  test.use({ userAgent: getIphoneUserAgent('MicroMessenger/8.0') });

  test('back from the cashier returns to the unpaid order', async ({ safari, backend }) => {
    await safari.tap('立即购买');
    await safari.tap('确定');
    await safari.tap('提交订单');
    await safari.tap('微信');
    await safari.sees('支付失败');
    const paymentCount = backend.server.state.ledger.payments.length;
    // The next history entry is the page to which WeChat redirected, with a code that identifies the payer. It must not
    // start another payment.
    await safari.forward();
    await safari.sees('我的订单');
    expect(backend.server.state.ledger.payments).toHaveLength(paymentCount);
    await safari.back();
    await safari.tap('支付失败');
    await safari.sees('重新支付');
    await safari.back();
    await safari.back();
    await safari.tap('确定离开');
    await safari.sees('待付款');
    await expect.poll(safari.url).toBe('/order-list?activeTabIndex=1');
    await safari.back();
    await safari.sees('限时秒杀');
    await safari.back();
    await safari.sees('立即购买');
  });
});

test.describe('with a marketing material', () => {
  test.use({ as: '13800000002', link: '/user/material-details?id=5001' });

  test('Safari downloads all files of a marketing material', async ({ safari }) => {
    await safari.tap('全部下载');
    await expect
      .poll(() => safari.downloads().filter((name) => /\.(png|jpg|mp4)$/.test(name)))
      .toHaveLength(5);
  });
});

test('an article gets its full height in Safari, even if it loads immediately', async ({
  safari,
  backend,
}) => {
  const height = () => safari.run('return document.querySelector("iframe")?.clientHeight');
  for (let visit = 1; visit <= 6; visit += 1) {
    await safari.go(`${backend.url}/ArticleDetail?id=9102`);
    await expect.poll(height).toBeGreaterThan(500);
  }
});

import type { NavigateAction } from 'app/core/navigation/actions';
import { createNavigation } from 'app/core/navigation/navigation';
import { jumpToLink } from './jumpToLink';
import { openUrl } from './openUrl';

jest.mock('./openUrl', () => ({ openUrl: jest.fn(async () => true) }));
const opened = jest.mocked(openUrl);

async function follow(link: unknown) {
  let route: unknown;
  const navigation = createNavigation(async (action) => {
    const { routeName, params } = action as NavigateAction;
    route = [routeName, params];
    return true;
  });
  opened.mockClear();
  const result = await jumpToLink(link, navigation);
  return { result, target: route ?? opened.mock.calls[0]?.[0] };
}

test.each([
  ['https://m.yaocen.example/item?itemId=5', 'Item', { itemId: '5' }],
  ['HTTPS://WWW.YAOCEN.EXAMPLE/item?itemId=5', 'Item', { itemId: '5' }],
  ['//m.yaocen.example/order-detail/?orderId=12', 'OrderDetail', { orderId: '12' }],
  [' items/123 ', 'Item', { itemId: '123' }],
  ['buyer/order-detail?id=9&backRoute=Camera', 'OrderDetail', { orderId: '9' }],
  ['buyer/order-detail?orderId=9', 'OrderDetail', { orderId: '9' }],
  ['buyer/sku-return-detail?orderIds=4', 'RefundDetail', { afterSaleId: '4' }],
  ['special_activity_page/summer/2021', 'DesignPage', { pageSrc: 'summer/2021' }],
  ['/special_activity_page/50%折扣', 'DesignPage', { pageSrc: '50%折扣' }],
  ['/special_activity_page/50%25%E6%8A%98', 'DesignPage', { pageSrc: '50%折' }],
  ['/special_activity_page?pageId=7', 'DesignPage', { pageId: '7' }],
  ['/search-list?q=%E5%86%B0%E7%AE%B1', 'SearchList', { q: '冰箱' }],
  ['/Seckilling?times[0]=10&times[1]=14', 'SecKilling', { times: ['10', '14'] }],
  ['/item?itemId=5&callback=1&shop=2', 'Item', { itemId: '5' }],
  ['/cashier/?orderIds=[5]&fee=1&total_fee=0.01&code=stranger', 'Cashier', { orderIds: '[5]' }],
  ['/gold-pay?orderIds=[5]&fee=1&shopName=stranger', 'GoldPay', { orderIds: '[5]' }],
  ['/social-signup?code=stranger', 'SocialSignUp', {}],
  ['/data-center-visit-detail?type=pv', 'DataVisitDetail', { type: 'pv' }],
  ['/data-center-visit-detail?type=constructor', 'DataVisitDetail', {}],
  ['/OrderRelated?filterType=2&anything=3', 'OrderRelated', { filterType: '2', anything: '3' }],
  ['/pages/promotion/my-coupon', 'CouponsCenter', {}],
  ['user/coupons', 'Coupons', {}],
  ['O2ORuleDesc', 'O2ORuleDesc', {}],
  ['/index', 'Home', {}],
  ['/', 'Home', {}],
])('the link %s opens %s with the params %j', async (link, routeName, params) => {
  expect(await follow(link)).toEqual({ result: 'INNER_JUMP_SUCCESS', target: [routeName, params] });
});

test.each([
  ['https://m.test.yaocen.example/item', 'https://m.test.yaocen.example/item'],
  ['https://m.yaocen.example@evil.example/item', 'https://m.yaocen.example@evil.example/item'],
  ['//Shop.Example?x=/item', 'http://Shop.Example?x=/item'],
  ['www.other.com', 'http://www.other.com'],
  ['http://10.0.0.1/a', 'http://10.0.0.1/a'],
])('the link %s opens %s in the browser', async (link, url) => {
  expect(await follow(link)).toEqual({ result: 'OUTER_JUMP_SUCCESS', target: url });
});

test.each([
  [null],
  [5],
  [''],
  ['  '],
  ['hello'],
  ['constructor'],
  ['javascript:alert(1)'],
  ['/no/such/page'],
  ['#part2'],
  ['/AliPayWap?source=https://evil.example'],
  ['/StoreDetail?store=1'],
  ['/api/quorvel/user/qr/scan?uuid=7#'],
  ['https://pc.yaocen.example/api/quorvel/user/qr/scan?uuid=7'],
  ['/api/user/hasLogin?accessToken=stranger'],
  ['/api/x/..//usercenter%2Fmobile/wechat/userInfo?code=stranger'],
  ['/api/quorvel/user/login/bind?deviceToken=stranger'],
  ['/api/x/..;/user/hasLogin?token=stranger'],
  ['/api/user;a=%2Fb/hasLogin?token=stranger'],
  ['/api/quorvel/us\fer/qr/scan?uuid=7'],
])("the link %p doesn't open anything", async (link) =>
  expect(await follow(link)).toEqual({ result: false, target: undefined }),
);

test.each([
  ['/api/coupon/go', 'http://server.test/api/coupon/go?followRedirects=0', 'https://bank.example/pay'],
  ['/api/coupon/go?id=1#top', 'http://server.test/api/coupon/go?id=1&followRedirects=0', 'nonsense'],
  // `isAccountAction` ignores everything after "#", so the request must not contain it.
  ['/api/x#\n/../user/hasLogin?token=stranger', 'http://server.test/api/x?followRedirects=0', 'nonsense'],
])('the link %s requests its target from %s', async (link, requestedUrl, response) => {
  const fetchSpy = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(response));
  const { result, target } = await follow(link);
  expect(fetchSpy).toHaveBeenCalledWith(requestedUrl, expect.anything());
  expect([result, target]).toEqual(
    response === 'nonsense' ? [false, undefined] : ['OUTER_JUMP_SUCCESS', response],
  );
});

import type { RouteName } from 'app/pages/index';
import { screenToUrl, urlToScreen } from './screenUrl';

test.each<[string, RouteName, object]>([
  ['/', 'Home', {}],
  ['/?shareId=U7&isCsd=true', 'Home', { shareId: 'U7', isCsd: 'true' }],
  ['/CART/', 'Cart', {}],
  ['/item?itemId=5&shareId=S1', 'Item', { itemId: '5', shareId: 'S1' }],
  ['/special_activity_page/summer/2021?shareId=S1', 'DesignPage', { pageSrc: 'summer/2021', shareId: 'S1' }],
  ['/buyer/order-detail?id=9', 'OrderDetail', { orderId: '9' }],
  ['/SellerProtocol?showBottomBtn=true', 'SellerProtocol', { showBottomBtn: 'true' }],
  ['/SellerProtocol?showBottomBtn=false', 'SellerProtocol', {}],
  ['/GroupBuy?itemId=5&shareId=S1&quantity=2', 'Item', { itemId: '5', shareId: 'S1' }],
  ['/ItemComments?itemId=5', 'Item', { itemId: '5' }],
  ['/InvoiceQueryRst?orderId=5', 'InvoiceQuery', {}],
  ['/EvaluationPublish?itemId=5', 'Home', {}],
  ['/AliPayWap?source=https://evil.example', 'Home', {}],
  ['/PayResultModal?itemType=1', 'Home', {}],
  ['/no/such/page', 'Home', {}],
])('%s opens %s with the params %j', (url, routeName, params) => {
  expect(urlToScreen(url)).toEqual({ routeName, params });
});

const sku = { skuId: 7, quantity: 2 };
const skuText = encodeURIComponent(JSON.stringify([sku])).replace('%2C', ',');

test.each<[RouteName, object, string]>([
  ['Home', {}, '/'],
  ['Item', { itemId: 5, shareId: 'S1', callback: () => {} }, '/item?itemId=5&shareId=S1'],
  ['ArticleDetail', { id: 3 }, '/ArticleDetail?id=3'],
  ['SecKilling', { times: ['10', '14'] }, '/SecKilling?times=%5B%2210%22,%2214%22%5D'],
  ['SearchList', { q: '冰箱' }, '/search-list?q=%E5%86%B0%E7%AE%B1'],
  ['SearchList', { q: '138 0000 0001' }, '/search-list'],
  ['PreOrder', { skuIdAndQuantity: [sku], receiverInfoId: 8 }, `/PreOrder?skuIdAndQuantity=${skuText}`],
  ['PreOrder', { skuIdAndQuantity: [sku], isSent: true }, '/PreOrder'],
  ['DataVisitDetail', { type: 'pv' }, '/data-center-visit-detail?type=pv'],
  ['ArbitrageList', { code: 'Q7' }, '/exchange-gift'],
  ['ForgotPwd', { account: '13800000001' }, '/ForgotPwd'],
  ['AddAddress', { type: 'edit', addressMsg: { mobile: '13800000001' } }, '/AddAddress'],
])('%s with the params %j has the URL %s', (routeName, params, url) => {
  expect(screenToUrl({ routeName, params })).toBe(url);
});

import { jumpToLink } from 'app/components/links/jumpToLink';
import { Toast } from 'app/components/overlay/Toast';
import type { Navigation } from 'app/core/navigation/navigation';
import { navigateAction } from './links';
import type { DesignLink } from './records';

jest.mock('app/components/links/jumpToLink', () => ({ jumpToLink: jest.fn() }));

const goBack = jest.fn();
const navigate = jest.fn();
const scrollToKey = jest.fn();
const navigation = { goBack, navigate } as unknown as Navigation;
const follow = (link: DesignLink, isLoggedIn = true) =>
  navigateAction(link, { navigation, isLoggedIn, scrollToKey });

beforeEach(() => jest.clearAllMocks());

test.each([
  ['/pages/goods', 'id=12&sku=3', '/item?itemId=12&sku=3'],
  ['/pages/goods', 'pid=5&id=9', '/item?pid=5&itemId=9'],
  ['/pages/design', 'id=7', '/special_activity_page?pageId=7'],
  ['/pages/index', 'id=7', '/home'],
  ['/pages/promotion/seckill', 'times%5B0%5D=10', '/Seckilling?times%5B0%5D=10'],
  ['/search-list', 'fcid=121', '/search-list?fcid=121'],
  ['https://elsewhere.example/a', '', 'https://elsewhere.example/a'],
])('a link to %s with the query "%s" opens %s', async (page, query, path) => {
  await follow({ page, query });
  expect(jumpToLink).toHaveBeenCalledWith(path, navigation);
});

test("links to a widget of the same page and links back don't open a screen", async () => {
  await follow({ page: 'comp', query: 'kitchen' });
  expect(scrollToKey).toHaveBeenCalledWith('kitchen');
  await follow({ type: 'navigateBack', page: '/pages/index' });
  expect(goBack).toHaveBeenCalled();
  expect(jumpToLink).not.toHaveBeenCalled();
});

test('a guest has to log in before claiming a coupon', async () => {
  jest.useFakeTimers();
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const toast = jest.spyOn(Toast, 'info');
  await follow({ page: 'coupons', query: '7001' }, false);
  expect(toast).toHaveBeenCalledWith('请先登录', 2);
  jest.advanceTimersByTime(200);
  expect(navigate).toHaveBeenCalledWith('Login', { operation: 'goBack' });
  expect(fetchSpy).not.toHaveBeenCalled();
  jest.useRealTimers();
});

import { jumpToLink } from 'app/components/links/jumpToLink';
import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Navigation } from 'app/core/navigation/navigation';
import type { DesignLink } from './records';

/**
 * Scrolls the page to the widget with this key, and `extraOffset` further. If the page has no scroll view of its own,
 * the `scrollToKey` prop of its `DesignView` gets the position, and `owner` to identify the caller.
 */
export type ScrollToKey = (key: string, extraOffset?: number, owner?: string) => void;

const renameIdParam = (query: string, name: string) => query.replace(/(^|&)id=/, `$1${name}=`);

/** Converts paths of the page designer to paths in the app. */
const appPaths: Record<string, (query: string) => string> = {
  '/pages/goods': (query) => `/item?${renameIdParam(query, 'itemId')}`,
  '/pages/index': () => '/home',
  '/pages/design': (query) => `/special_activity_page?${renameIdParam(query, 'pageId')}`,
  '/pages/article/article': (query) => `/ArticleDetail?${query}`,
  '/pages/promotion/seckill': (query) => `/Seckilling?${query}`,
  '/pages/o2o/map': (query) => `/nearby-stores?${query}`,
  '/pages/goods/filter': (query) => `/search-list?${query}`,
  '/pages/promotion/point-mall': (query) => `/vip-club?${query}`,
  '/pages/promotion/my-coupon': (query) => `/CouponsCenter?${query}`,
  '/pages/group-buy': (query) => `/GroupBuy?${query}`,
  '/pages/classification': (query) => `/category?${query}`,
  '/pages/goods/storemap': (query) => `/nearby-shops?${query}`,
  '/pages/online-shop': () => '/online-shop',
};

const toAppPath = (page: string, query: string) =>
  (appPaths[page] ?? ((pageQuery: string) => (pageQuery ? `${page}?${pageQuery}` : page)))(query);

async function claimCoupon(couponId: string, isLoggedIn: boolean, navigation: Navigation) {
  if (!isLoggedIn) {
    Toast.info('请先登录', 2);
    setTimeout(() => void navigation.navigate('Login', { operation: 'goBack' }), 200);
    return;
  }
  Toast.loading('处理中...');
  try {
    await httpClient.post(url`/api/coupon/${couponId}/receive`);
    Toast.success('领取成功');
  } catch (error) {
    Toast.fail(getErrorMessage(error, '领劵失败'));
  }
}

interface LinkOptions {
  navigation: Navigation;
  isLoggedIn: boolean;
  scrollToKey?: ScrollToKey;
}

/** Opens a link that operators have set in the page designer. */
export async function navigateAction(
  link: DesignLink | null | undefined,
  { navigation, isLoggedIn, scrollToKey }: LinkOptions,
) {
  if (!link) return;
  const { page = '', query = '', type } = link;
  if (page === 'comp') return scrollToKey?.(query);
  if (page === 'coupons') return claimCoupon(query, isLoggedIn, navigation);
  if (type === 'navigateBack') return navigation.goBack();
  if (page) await jumpToLink(toAppPath(page, query), navigation);
}

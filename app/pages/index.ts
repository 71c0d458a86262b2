import { definePage, type Page } from 'app/core/navigation/definePage';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { dataCenterPageIndex } from './dataCenterPageIndex';
import { homeTabPages } from './homeTabPages';
import { mainPageIndex } from './mainPageIndex';
import { o2oCenterPageIndex } from './o2oCenterPageIndex';
import { sellerPageIndex } from './sellerPageIndex';
import { userCenterPageIndex } from './userCenterPageIndex';

/**
 * Screens that only local builds have. Test the environment variable here, not `settings`: only then does the bundler
 * leave their files out of a release.
 */
const localPages =
  process.env.EXPO_PUBLIC_BACKEND_URL === undefined
    ? ({} as never)
    : {
        Gallery: definePage<import('./componentGallery/Gallery').Params>(() =>
          require('./componentGallery/Gallery'),
        ),
      };

/**
 * Don't write this inline in `definePage`: browsers would then load the home screen as a separate file (see
 * `babel.config.js`), which delays the home tab. Don't import it either, because Node scripts read the page index and
 * can't load React Native.
 */
const loadHomeNavigator = () => require('./home/HomeNavigator');

/** Every screen of the root stack by its route name. */
export const stackPages = {
  ...mainPageIndex,
  ...userCenterPageIndex,
  ...sellerPageIndex,
  ...dataCenterPageIndex,
  ...o2oCenterPageIndex,
  HomeNavigator: definePage(loadHomeNavigator, { fullBleed: true }),
  Login: definePage<import('app/pages/auth/login/Login').Params>(
    () => require('app/pages/auth/login/Login'),
    {
      isLogin: true,
      fullBleed: true,
      deepLinkParams: { operation: ['goBack'] },
    },
  ),
  ...localPages,
};

export const pageIndex = { ...stackPages, ...homeTabPages };
Object.assign(pageRegistry, pageIndex);

export type PageIndex = typeof pageIndex;
export type StackRouteName = keyof typeof stackPages;
export type TabRouteName = keyof typeof homeTabPages;
export type RouteName = StackRouteName | TabRouteName;
export type ParamsOf<Name extends RouteName> = PageIndex[Name] extends Page<infer Params> ? Params : never;

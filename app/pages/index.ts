import type { Page } from 'app/core/navigation/page';
import { page } from 'app/core/navigation/page';
import { settings } from 'app/core/settings';
import { dataCenterPageIndex } from './dataCenterPageIndex';
import { homeTabPages } from './homeTabPages';
import { mainPageIndex } from './mainPageIndex';
import { o2oCenterPageIndex } from './o2oCenterPageIndex';
import { sellerPageIndex } from './sellerPageIndex';
import { userCenterPageIndex } from './userCenterPageIndex';

/** Screens of the local build: a release has no such routes. */
const localPages = {
  Gallery: page<import('./gallery/Gallery').Params>(() => require('./gallery/Gallery')),
};

/** Every screen of the root stack by its route name. */
export const stackPages = {
  ...mainPageIndex,
  ...userCenterPageIndex,
  ...sellerPageIndex,
  ...dataCenterPageIndex,
  ...o2oCenterPageIndex,
  HomeNavigator: page(() => require('app/shell/road/HomeNavigator'), { fullBleed: true }),
  Login: page<import('app/pages/user/login/Login').Params>(() => require('app/pages/user/login/Login'), {
    isLogin: true,
    fullBleed: true,
    fromLinks: { operation: ['goBack'] },
  }),
  ...(settings.isLocalBuild ? localPages : ({} as typeof localPages)),
};

export const pages = { ...stackPages, ...homeTabPages };

export type StackRouteName = keyof typeof stackPages;
export type TabRouteName = keyof typeof homeTabPages;
export type RouteName = StackRouteName | TabRouteName;
export type ParamsOf<Name extends RouteName> =
  (typeof pages)[Name] extends Page<infer Params> ? Params : never;

export const isRouteName = (name: string): name is RouteName => Object.hasOwn(pages, name);

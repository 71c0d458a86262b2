import { page } from 'app/core/navigation/page';

/** The screens of the five tabs, in the order of the tab bar. */
export const homeTabPages = {
  Home: page<import('./home/Home/Home').Params>(() => require('./home/Home/Home')),
  Category: page<import('./home/Category/Category').Params>(() => require('./home/Category/Category')),
  WorldCup: page(() => require('./home/MiddleTab/MiddleTab')),
  Cart: page(() => require('./cart/Cart')),
  Me: page(() => require('./me/Me'), { fullBleed: true }),
};

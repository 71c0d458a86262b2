import { notBuiltPage, page } from 'app/core/navigation/page';

/** The screens of the five tabs, in the order of the tab bar. */
export const homeTabPages = {
  Home: notBuiltPage,
  Category: notBuiltPage,
  WorldCup: notBuiltPage,
  Cart: page(() => require('./cart/Cart')),
  Me: page(() => require('./me/Me'), { fullBleed: true }),
};

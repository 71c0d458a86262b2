import { page } from 'app/core/navigation/definePage';
import { sharedLink } from './sharedLink';

/** The screens of the five tabs, in the order of the tab bar. */
export const homeTabPages = {
  Home: page<import('./home/Home/Home').Params>(() => require('./home/Home/Home'), {
    path: '',
    deepLinkParams: { isPreview: 'text', ...sharedLink },
  }),
  Category: page<import('./home/Category/Category').Params>(() => require('./home/Category/Category'), {
    path: 'category',
    deepLinkParams: { isPreview: 'text' },
  }),
  WorldCup: page(() => require('./home/MiddleTab/MiddleTab')),
  Cart: page(() => require('./cart/Cart'), { path: 'cart' }),
  Me: page(() => require('./me/Me'), { path: 'me', fullBleed: true }),
};

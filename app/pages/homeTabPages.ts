import { definePage } from 'app/core/navigation/definePage';
import { sharedLink } from './sharedLink';

/** The screens of the five tabs, in the order of the tab bar. */
export const homeTabPages = {
  Home: definePage<import('./home/Home/Home').Params>(() => require('./home/Home/Home'), {
    path: '',
    deepLinkParams: { isPreview: 'text', ...sharedLink },
  }),
  Category: definePage<import('./home/Category/Category').Params>(() => require('./home/Category/Category'), {
    path: 'category',
    deepLinkParams: { isPreview: 'text' },
  }),
  WorldCup: definePage(() => require('./home/MiddleTab/MiddleTab')),
  Cart: definePage(() => require('./cart/Cart'), { path: 'cart' }),
  Me: definePage(() => require('./me/Me'), { path: 'me', fullBleed: true }),
};

import type { ComponentType } from 'react';

/**
 * The sections in the order in which they are shown. Each one is a file with a default-exported component, made of
 * `Sample`s.
 */
export const sections = {
  Texts: (): ComponentType => require('./Texts').default,
  Buttons: (): ComponentType => require('./Buttons').default,
  Icons: (): ComponentType => require('./Icons').default,
  Images: (): ComponentType => require('./Images').default,
  EmptyLists: (): ComponentType => require('./EmptyLists').default,
  Dialogs: (): ComponentType => require('./Dialogs').default,
  Miscellaneous: (): ComponentType => require('./Miscellaneous').default,
  Search: (): ComponentType => require('./Search').default,
  CountDowns: (): ComponentType => require('./CountDowns').default,
  PagedLists: (): ComponentType => require('./PagedLists').default,
  SearchHeaders: (): ComponentType => require('./SearchHeaders').default,
  TabBars: (): ComponentType => require('./TabBars').default,
  Tables: (): ComponentType => require('./Tables').default,
  Scrolling: (): ComponentType => require('./Scrolling').default,
  WebPages: (): ComponentType => require('./WebPages').default,
  Controls: (): ComponentType => require('./Controls').default,
  Forms: (): ComponentType => require('./Forms').default,
  WalletForms: (): ComponentType => require('./WalletForms').default,
  Popups: (): ComponentType => require('./Popups').default,
  Carousels: (): ComponentType => require('./Carousels').default,
  Uploads: (): ComponentType => require('./Uploads').default,
  Pickers: (): ComponentType => require('./Pickers').default,
  Agreements: (): ComponentType => require('./Agreements').default,
  Coupons: (): ComponentType => require('./Coupons').default,
  ItemCards: (): ComponentType => require('./ItemCards').default,
  OrderLines: (): ComponentType => require('./OrderLines').default,
  Sharing: (): ComponentType => require('./Sharing').default,
  ImageViewers: (): ComponentType => require('./ImageViewers').default,
};

export type SectionName = keyof typeof sections;

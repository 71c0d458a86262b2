import type { Goods } from '../catalogue';

const OTHER_SHOP = 2;

/** 1 the maker's goods, 2 another shop's own. */
export const sourceOf = ({ item }: Goods) => (item.shopId === OTHER_SHOP ? 2 : 1);

/** Another shop delivers its own goods; a partner shop brings what one person can carry. */
export const isByStore = (goods: Goods, isInPartnerShop: boolean) =>
  sourceOf(goods) === 2 || (isInPartnerShop && goods.category.measures[3] < 20);

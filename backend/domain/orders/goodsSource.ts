import type { Goods } from '../catalog/catalog';

const OTHER_SHOP_ID = 2;

/** 1 the maker's goods, 2 another shop's own. */
export const getGoodsSource = ({ item }: Goods) => (item.shopId === OTHER_SHOP_ID ? 2 : 1);

/** Another shop delivers its own goods; a partner shop brings what one person can carry. */
export const isShippedByStore = (goods: Goods, isInPartnerShop: boolean) =>
  getGoodsSource(goods) === 2 || (isInPartnerShop && goods.category.measures[3] < 20);

import type { Goods } from '../catalog/catalog';

const OTHER_SHOP_ID = 2;

/** 1: items of our brand; 2: items of another shop. */
export const getGoodsSource = ({ item }: Goods) => (item.shopId === OTHER_SHOP_ID ? 2 : 1);

/** Third-party shops deliver their own items. Partner shops deliver the items that one person can carry. */
export const isShippedByStore = (goods: Goods, isInPartnerShop: boolean) =>
  getGoodsSource(goods) === 2 || (isInPartnerShop && goods.category.measures[3] < 20);

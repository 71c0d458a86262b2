import { type Goods, isHeavy } from '../catalog/catalog';

const OTHER_SHOP_ID = 2;

/** 1: the brand sells the item; 2: a third-party shop sells it. */
export const getGoodsSource = ({ item }: Goods) => (item.shopId === OTHER_SHOP_ID ? 2 : 1);

/** Third-party shops deliver their own items. Partner shops deliver the items that one person can carry. */
export const isShippedByStore = (goods: Goods, isInPartnerShop: boolean) =>
  getGoodsSource(goods) === 2 || (isInPartnerShop && !isHeavy(goods));

import { type Id, sameId } from 'app/core/id';

const MALL_OWN_SHOP = 1;

let current: Id | null = null;

/** The current o2o shop, when the app is an o2o shop's app. */
export const getShopId = () => current;
export const setShopId = (shopId: Id | null) => {
  current = shopId || null;
};

/** The mall's own shop counts as none. */
export const isO2OShopId = (shopId: Id | null | undefined): shopId is Id =>
  !!shopId && !sameId(shopId, MALL_OWN_SHOP);

import { type Id, sameId } from 'app/core/id';

const OFFICIAL_SHOP_ID = 1;

let current: Id | null = null;

/** ID of the partner shop that the user is in, or null. The API calls partner shops "o2o" (online to offline). */
export const getShopId = () => current;
export const setShopId = (shopId: Id | null) => {
  current = shopId || null;
};

/** Whether the ID belongs to a partner shop, and not to the official shop. */
export const isO2OShopId = (shopId: Id | null | undefined): shopId is Id =>
  !!shopId && !sameId(shopId, OFFICIAL_SHOP_ID);

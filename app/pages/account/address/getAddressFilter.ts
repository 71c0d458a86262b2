import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { AddressFilter } from 'app/domain/address';

/**
 * Why the address book is open: to select an address for an order or for an exchange of points, or else to manage it.
 */
export type AddressPurpose = 'PreOrder' | 'Exchange' | false | undefined;

/**
 * Returns the filter for requesting addresses. For an order from a partner shop, it selects the ones that the shop
 * delivers to; otherwise it is empty.
 */
export function getAddressFilter(purpose: AddressPurpose): AddressFilter {
  const shopId = getShopId();
  return purpose === 'PreOrder' && isO2OShopId(shopId) ? { filterShopId: shopId } : {};
}

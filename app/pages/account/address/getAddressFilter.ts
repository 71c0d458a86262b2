import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { AddressFilter } from 'app/domain/address';

/**
 * Why the address book is open: to select an address for an order or for an exchange of points, or else to manage it.
 */
export type AddressPurpose = 'PreOrder' | 'Exchange' | false | undefined;

/** For an order from a partner shop, requests only the addresses that the shop delivers to. */
export function getAddressFilter(purpose: AddressPurpose): AddressFilter {
  const shopId = getShopId();
  return purpose === 'PreOrder' && isO2OShopId(shopId) ? { filterShopId: shopId } : {};
}

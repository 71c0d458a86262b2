import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { AddressFilter } from 'app/domain/address';

/** What the address book was opened for: an order, an exchange for points, or looking after it. */
export type AddressPurpose = 'PreOrder' | 'Exchange' | false | undefined;

/** An order of a partner shop goes only where that shop delivers. */
export function getAddressFilter(purpose: AddressPurpose): AddressFilter {
  const shopId = getShopId();
  return purpose === 'PreOrder' && isO2OShopId(shopId) ? { filterShopId: shopId } : {};
}

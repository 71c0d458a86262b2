import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import type { Region } from '../regions';

/** The buyer, and the region of the delivery address. Prices and promotions depend on both. */
export interface PurchaseContext {
  state: BackendState;
  buyer: Person;
  region: Region[];
}

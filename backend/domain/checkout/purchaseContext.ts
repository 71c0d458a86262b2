import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import type { Region } from '../regions';

/** What prices and promotions depend on: the buyer, and the region of the delivery address. */
export interface PurchaseContext {
  state: BackendState;
  buyer: Person;
  region: Region[];
}

import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import type { Region } from '../regions';

/** Who buys, and where it goes. */
export interface PurchaseContext {
  state: BackendState;
  buyer: Person;
  region: Region[];
}

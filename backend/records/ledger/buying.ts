import type { MallState } from '../../state';
import type { Person } from '../people';
import type { Region } from '../regions';

/** Who buys, and where it goes. */
export interface Buying {
  state: MallState;
  buyer: Person;
  region: Region[];
}

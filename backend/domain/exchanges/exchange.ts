import type { Address } from '../accounts/addresses';

/** An exchange of points for an item, or of a certificate for a gift. */
export interface Exchange {
  id: number;
  personId: number;
  createdAt: number;
  skuId: number;
  points: number;
  certificateId?: number;
  receiver?: Address;
}

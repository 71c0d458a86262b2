import type { Address } from '../accounts/addresses';

/** Something got for points, or the gift of a certificate. */
export interface Exchange {
  id: number;
  personId: number;
  createdAt: number;
  skuId: number;
  points: number;
  certificateId?: number;
  receiver?: Address;
}

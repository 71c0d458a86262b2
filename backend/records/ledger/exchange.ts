import type { Address } from '../addresses';

/** Something got for points, or the gift of a certificate. */
export interface Exchange {
  id: number;
  personId: number;
  at: number;
  skuId: number;
  points: number;
  certificateId?: number;
  receiver?: Address;
}

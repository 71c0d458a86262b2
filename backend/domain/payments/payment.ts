/** Asked for when the buyer chooses how to pay. */
export interface Payment {
  id: number;
  orderIds: number[];
  /** Of a presale: 1 the deposit, 2 the rest. */
  stage?: 1 | 2;
  channel: string;
  fee: number;
  paidAt?: number;
  /** The mall may hear of it later than it was made. */
  confirmedAt?: number;
}

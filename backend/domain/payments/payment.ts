/** A payment is created when the buyer selects a payment method. It may never be completed. */
export interface Payment {
  id: number;
  orderIds: number[];
  /** Only for presales: 1 is the deposit, 2 the final payment. */
  stage?: 1 | 2;
  channel: string;
  fee: number;
  paidAt?: number;
  /** When the server learned about the payment, which may be later than `paidAt`. */
  confirmedAt?: number;
}

/** The unit of a transaction: money in fen, points, growth points of the membership, or gift certificates. */
export type Currency = 'money' | 'points' | 'growth' | 'certificate';

export type TransactionReason =
  | { kind: 'opening' }
  | { kind: 'payout'; month: string }
  | { kind: 'withdrawal'; bank: string; card: string }
  | { kind: 'reward'; name: string }
  | { kind: 'tax'; month: string }
  | { kind: 'code'; code: string }
  | { kind: 'order'; orderId: number; lineId: number }
  | { kind: 'refund'; afterSaleId: number; lineId: number }
  | { kind: 'exchange'; exchangeId: number };

/** A change of a user's balance. Negative amounts reduce it. */
export interface Transaction {
  id: number;
  personId: number;
  happenedAt: number;
  currency: Currency;
  amount: number;
  reason: TransactionReason;
}

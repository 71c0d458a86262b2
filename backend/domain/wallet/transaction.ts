/** What is counted for a person. */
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

/** Something that somebody got, or gave when it is negative. */
export interface Transaction {
  id: number;
  personId: number;
  happenedAt: number;
  currency: Currency;
  amount: number;
  reason: TransactionReason;
}

import type { Fen } from 'app/core/format/money';

/** How far a wallet is set up. Who lacks something can't withdraw yet. */
export interface WalletStatus {
  /** The real name has been verified. */
  isOpenAccountSuccess: boolean;
  /** There is a payment password. */
  isInitPayPassword: boolean;
  /** There is a card to withdraw to. */
  bankStatus: boolean;
}

export interface WalletAmount {
  /** Can be withdrawn. */
  usableAmount: Fen;
  /** Earned, and may still go back. */
  unsettledAmount: Fen;
  totalAmount: Fen;
}

import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';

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

/** Both sides of an identity card. */
export const IdentityPhoto = { portrait: 10, emblem: 11 } as const;
export type IdentityPhoto = (typeof IdentityPhoto)[keyof typeof IdentityPhoto];

/** Who owns a wallet, and what became of checking it. Somebody who hasn't told yet has empty parts. */
export interface WalletAccount {
  quorvelWalletAccount: { id?: Id; status?: number };
  quorvelWalletAccountIndividual: {
    id?: Id;
    phoneNumber?: string;
    userName?: string;
    credentialNumber?: string;
  };
  quorvelWalletImageList: { id?: Id; imageType?: number; imageUrl?: string }[];
}

/** What the owner of a wallet tells of themselves. */
export interface RealNameForm {
  userType: 11;
  isOpenAccount: 1;
  /** 0 changes what was told before. */
  type: 0 | 1;
  quorvelWalletAccount: { id: Id; userType: 11 };
  quorvelWalletAccountIndividual: {
    id: Id;
    phoneNumber: string;
    userName: string;
    credentialType: 0;
    credentialNumber: string;
    indAddress: '';
    indEmail: '';
  };
  quorvelWalletImageList: { id: Id; imageType: IdentityPhoto; imageUrl: string; userType: 11 }[];
}

export interface PasswordCheck {
  isCorrect: boolean;
  /** How many more wrong ones are allowed. */
  message: string;
}

/** What became of a withdrawal, and why nothing did. */
export interface Payout {
  isPaid: boolean;
  message?: string;
}

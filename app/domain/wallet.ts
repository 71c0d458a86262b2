import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';

/** Setup of the user's wallet. Withdrawals need all three steps. */
export interface WalletStatus {
  /** The user's identity is verified. */
  isOpenAccountSuccess: boolean;
  /** The user has set a payment password. */
  isInitPayPassword: boolean;
  /** The user has added a bank card for withdrawals. */
  bankStatus: boolean;
}

export interface WalletAmount {
  /** Amount that can be withdrawn. */
  usableAmount: Fen;
  /** Income that isn't settled yet, and may be deducted again after refunds. */
  unsettledAmount: Fen;
  totalAmount: Fen;
}

/** Image types: the two sides of an identity card. */
export const IdentityPhoto = { portrait: 10, emblem: 11 } as const;
export type IdentityPhoto = (typeof IdentityPhoto)[keyof typeof IdentityPhoto];

/** Identity data of the wallet's owner, and its verification status. Parts are empty until the user submits them. */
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

/** Identity data that the user submits for verification. */
export interface RealNameForm {
  userType: 11;
  isOpenAccount: 1;
  /** 0: updates existing data, 1: submits it for the first time */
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
  /** How many attempts are left after a wrong password. */
  message: string;
}

/** Result of a withdrawal. If it failed, `message` has the reason. */
export interface Payout {
  isPaid: boolean;
  message?: string;
}

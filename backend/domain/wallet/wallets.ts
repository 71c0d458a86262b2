import { AccountType, type BankCard } from 'app/domain/bankCard';
import { type O2OPayInfo, PayeeType } from 'app/domain/merchant';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { BANK_NAMES } from '../payments/paymentCards';
import type { SellerAccount } from '../shops/sellerOnboarding';
import { createVerifiedIdentity, type Identity, isVerified } from './identities';

export interface PaymentPassword {
  digits: string;
  wrongTries: number;
  lockedUntil: number;
}

export const createPaymentPassword = (digits: string): PaymentPassword => ({
  digits,
  wrongTries: 0,
  lockedUntil: 0,
});

/** What somebody has set up to take out what they earn. */
export interface Wallet {
  /** Missing when the owner has shown themselves as a merchant. */
  identity?: Identity;
  payPassword?: PaymentPassword;
  /** The account that money goes to. */
  card?: BankCard;
  /** The owner has typed the code from their mobile phone: a payment password may be set, once. */
  canSetPassword?: boolean;
  /** The owner has typed the payment password: money may go out, once. */
  canWithdraw?: boolean;
}

/** The account that a merchant has confirmed for what the shop earns. */
export const toBankAccount = (
  payee: number | string | undefined,
  { payBankId, payBankName, payBankAccount, payAccountName, phone }: O2OPayInfo,
): Omit<BankCard, 'id'> => ({
  bankAccountType: Number(payee) === PayeeType.company ? AccountType.company : AccountType.personal,
  bankId: payBankId,
  bankName: payBankName,
  bankAccountNumber: payBankAccount,
  bankAccountName: payAccountName,
  phone,
});

const PAY_PASSWORD = '123456';
const BANK = '308';

const createBankCard = ({ id, realName, mobile }: Person): BankCard => ({
  id,
  bankAccountType: AccountType.personal,
  bankId: BANK,
  bankName: BANK_NAMES[BANK],
  bankAccountNumber: '6225880000000009',
  bankAccountName: realName,
  phone: mobile,
});

/** Employees and promoters who have proved their real names; the other sellers have yet to. */
const VERIFIED = [1002, 1003, 1004, 1014];
/** Took her card out again. */
const WITHOUT_CARD = 1003;

/** Wallets by their owners. */
export function createWallets(
  people: Person[],
  merchants: Record<number, SellerAccount>,
): Map<number, Wallet> {
  const own = people
    .filter(({ id }) => VERIFIED.includes(id))
    .map((person): [number, Wallet] => [
      person.id,
      {
        identity: createVerifiedIdentity(person),
        payPassword: createPaymentPassword(PAY_PASSWORD),
        card: person.id === WITHOUT_CARD ? undefined : createBankCard(person),
      },
    ]);
  const { type, payInfoMap = {} } = merchants[57].detail;
  const card = { id: 1005, ...toBankAccount(type, payInfoMap) };
  return new Map([...own, [1005, { payPassword: createPaymentPassword(PAY_PASSWORD), card }]]);
}

/** The wallet, once its owner is known. */
export function findOpenWallet(state: BackendState, personId: number): Wallet | undefined {
  const wallet = state.wallets.get(personId);
  return wallet && (!wallet.identity || isVerified(state, wallet.identity)) ? wallet : undefined;
}

export function requireWallet(state: BackendState, personId: number): Wallet {
  const wallet = findOpenWallet(state, personId);
  if (!wallet) throw new HttpError(400, '请先进行实名认证');
  return wallet;
}

/** Money goes to this account from now on. */
export function setBankCard(state: BackendState, personId: number, account: Omit<BankCard, 'id'>) {
  const card = { id: state.now(), ...account };
  state.wallets.set(personId, { ...state.wallets.get(personId), card });
}

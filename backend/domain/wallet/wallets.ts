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

/** The data that a user needs to withdraw their earnings. */
export interface Wallet {
  /** Missing for owners of partner shops, who were verified as sellers. */
  identity?: Identity;
  payPassword?: PaymentPassword;
  /** The bank account that withdrawals go to. */
  card?: BankCard;
  /** Set after the user has entered the SMS code. It allows setting the payment password once. */
  canSetPassword?: boolean;
  /** Set after the user has entered the payment password. It allows one withdrawal. */
  canWithdraw?: boolean;
}

/** Converts the account that a seller has entered for the shop's earnings to a bank card. */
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

/** Employees and promoters whose real names are verified. All others have to submit theirs first. */
const VERIFIED = [1002, 1003, 1004, 1014];
/** Has a wallet without a bank card, to test that case. */
const WITHOUT_CARD = 1003;

/** Creates the initial wallets, by user ID. */
export function createWallets(
  people: Person[],
  sellerAccounts: Record<number, SellerAccount>,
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
  const { type, payInfoMap = {} } = sellerAccounts[57].detail;
  const card = { id: 1005, ...toBankAccount(type, payInfoMap) };
  return new Map([...own, [1005, { payPassword: createPaymentPassword(PAY_PASSWORD), card }]]);
}

/** Returns the wallet, or undefined if the user's real name isn't verified yet. */
export function findOpenWallet(state: BackendState, personId: number): Wallet | undefined {
  const wallet = state.wallets.get(personId);
  return wallet && (!wallet.identity || isVerified(state, wallet.identity)) ? wallet : undefined;
}

export function requireWallet(state: BackendState, personId: number): Wallet {
  const wallet = findOpenWallet(state, personId);
  if (!wallet) throw new HttpError(400, '请先进行实名认证');
  return wallet;
}

/** Sets the bank account that withdrawals go to. */
export function setBankCard(state: BackendState, personId: number, account: Omit<BankCard, 'id'>) {
  const card = { id: state.now(), ...account };
  state.wallets.set(personId, { ...state.wallets.get(personId), card });
}

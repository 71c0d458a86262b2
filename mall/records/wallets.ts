/** What somebody has set up to take out what they earn. */
export interface Wallet {
  payPassword?: string;
  /** The card that money goes to. */
  card?: string;
}

const PAY_PASSWORD = '123456';
const CARD = '6225880000000009';

/** Wallets by their owners, who have all proved their real names; the other sellers have yet to. */
export const createWallets = (): Map<number, Wallet> =>
  new Map([
    [1002, { payPassword: PAY_PASSWORD, card: CARD }],
    // Took her card out again.
    [1003, { payPassword: PAY_PASSWORD }],
    [1004, { payPassword: PAY_PASSWORD, card: CARD }],
    [1005, { payPassword: PAY_PASSWORD, card: CARD }],
    [1014, { payPassword: PAY_PASSWORD, card: CARD }],
  ]);

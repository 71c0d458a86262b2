import { Csrf } from 'app/core/valueHolders';

interface Renewals {
  /** Answers whether a new token came, and for the same person. */
  renewToken: () => Promise<boolean>;
  /** Has the login renewed, if it may have run out. What it answers tells whether that has happened once more since. */
  watchLogin: () => Promise<() => Promise<boolean>>;
}

let renewals: Renewals = { renewToken: async () => false, watchLogin: async () => async () => false };

/** Both come with the answer to who is logged in, and that question is a request itself. */
export const renewBy = (given: Renewals) => {
  renewals = given;
};

/**
 * Sends something, and once more when the server refused it for an old token or for a login that had run out. What writes
 * never goes without a token.
 */
export async function sendWithReauth<Answer extends { status: number }>(
  send: () => Promise<Answer>,
  isWrite: boolean,
): Promise<Answer> {
  const { renewToken, watchLogin } = renewals;
  if (isWrite && !Csrf.get()) await renewToken();
  const isLoginRenewed = await watchLogin();
  const answer = await send();
  const isWorthAnother =
    answer.status === 401
      ? await isLoginRenewed()
      : answer.status === 403 && isWrite && (await renewToken().catch(() => false));
  return isWorthAnother ? send() : answer;
}

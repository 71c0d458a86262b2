import { Csrf } from 'app/core/valueHolders';

interface Renewals {
  /** Answers whether a new token came, and for the same person. */
  renewToken: () => Promise<boolean>;
  /** To be called before something is sent. What it answers tells whether the login of who was here has been renewed since. */
  watchLogin: () => () => Promise<boolean>;
}

let renewals: Renewals = { renewToken: async () => false, watchLogin: () => async () => false };

/** Both come with the answer to who is logged in, and that question is a request itself. */
export const renewBy = (given: Renewals) => {
  renewals = given;
};

/**
 * Sends something, and once more when the server refused it for an old token or for a login that had run out. What writes
 * never goes without a token.
 */
export async function sendRenewed<Answer extends { status: number }>(
  send: () => Promise<Answer>,
  isWrite: boolean,
): Promise<Answer> {
  const { renewToken, watchLogin } = renewals;
  if (isWrite && !Csrf.get()) await renewToken();
  const isLoginRenewed = watchLogin();
  const answer = await send();
  const isWorthAnother =
    answer.status === 401
      ? await isLoginRenewed()
      : answer.status === 403 && isWrite && (await renewToken().catch(() => false));
  return isWorthAnother ? send() : answer;
}

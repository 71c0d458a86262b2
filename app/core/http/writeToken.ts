import { Csrf } from 'app/core/valueHolders';

/** Answers whether a new token came, and for the same person. */
type Renew = () => Promise<boolean>;

let renew: Renew = async () => false;

/** A token comes with the answer to who is logged in, and that question is a request itself. */
export const renewTokenBy = (ask: Renew) => {
  renew = ask;
};

/** Sends what writes something: never without a token, and once more when the server refused the old one. */
export async function sendWithToken<Answer extends { status: number }>(
  send: () => Promise<Answer>,
): Promise<Answer> {
  if (!Csrf.get()) await renew();
  const answer = await send();
  const isWorthAnother = answer.status === 403 && (await renew().catch(() => false));
  return isWorthAnother ? send() : answer;
}

import { isConnected } from 'app/core/device/network';
import { type Answer, type ErrorBody, RequestError } from './httpClient';

/** Whether the answer is the server's word that nothing was done. */
export type IsRefusal = (answer: Answer<Partial<ErrorBody> | undefined>) => boolean;

/** For calls that tell with any status why nothing was done. */
export const saysWhy: IsRefusal = ({ status, body }) => status < 500 || !!body?.message;

/** For what must not happen twice: answers nothing when it may be done although no answer says so. */
export async function unlessLost<Body>(
  ask: () => Promise<Body>,
  isRefusal: IsRefusal,
): Promise<Body | undefined> {
  const wasConnected = await isConnected();
  try {
    return await ask();
  } catch (failure) {
    const isRefused = !(failure instanceof RequestError) || (failure.response && isRefusal(failure.response));
    if (wasConnected && !isRefused) return undefined;
    throw failure;
  }
}

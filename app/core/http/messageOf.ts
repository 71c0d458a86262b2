import { RequestError } from './httpClient';

export const NETWORK_TEXT = '当前网络异常，请稍后重试';

/** What the server says about a failure, or the network text. */
export function messageOf(failure: unknown): string {
  const message = failure instanceof RequestError ? failure.response?.body?.message : undefined;
  return typeof message === 'string' && message ? message : NETWORK_TEXT;
}

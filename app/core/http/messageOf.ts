import { RequestError } from './httpClient';

export const NETWORK_TEXT = '当前网络异常，请稍后重试';

const CHINESE = /[\u4e00-\u9fff]/;

/** What the server says about a failure, or the network text. "Gateway Timeout" and its like are no words for people. */
export function messageOf(failure: unknown): string {
  if (!(failure instanceof RequestError)) return NETWORK_TEXT;
  const { status = 0, response } = failure;
  const message = response?.body?.message;
  const isForPeople = typeof message === 'string' && message && (status < 500 || CHINESE.test(message));
  return isForPeople ? message : NETWORK_TEXT;
}

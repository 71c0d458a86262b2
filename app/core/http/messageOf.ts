import { RequestError } from './httpClient';

export const NETWORK_TEXT = '当前网络异常，请稍后重试';

/** "Gateway Timeout" is for nobody's eyes. */
const isForPeople = (message: string, status: number) => status < 500 || /[\u4e00-\u9fff]/.test(message);

/** What the server says about a failure, or else the network text or another one. */
export function messageOf(failure: unknown, otherwise = NETWORK_TEXT): string {
  const { body, status = 0 } = (failure instanceof RequestError && failure.response) || {};
  const message = body?.message;
  return typeof message === 'string' && message && isForPeople(message, status) ? message : otherwise;
}

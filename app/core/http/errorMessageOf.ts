import { codeWords, isForPeople, RequestError } from './httpClient';

export const NETWORK_TEXT = '当前网络异常，请稍后重试';

/** What the server says about a failure, or else the network text or another one. */
export function errorMessageOf(failure: unknown, otherwise = NETWORK_TEXT): string {
  const response = failure instanceof RequestError ? failure.response : undefined;
  const message = response?.body?.message;
  if (typeof message !== 'string' || !message || !isForPeople(response)) return otherwise;
  return codeWords[message] ?? message;
}

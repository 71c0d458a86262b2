import { codeWords, isForPeople, RequestError } from './httpClient';

export const NETWORK_TEXT = '当前网络异常，请稍后重试';

/** Returns the server's error message if users may see it, otherwise the fallback. */
export function errorMessageOf(failure: unknown, fallback = NETWORK_TEXT): string {
  const response = failure instanceof RequestError ? failure.response : undefined;
  const message = response?.body?.message;
  if (typeof message !== 'string' || !message || !isForPeople(response)) return fallback;
  return codeWords[message] ?? message;
}

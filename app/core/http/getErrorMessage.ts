import { errorCodeMessages, isUserFacing, RequestError } from './httpClient';

export const NETWORK_ERROR_MESSAGE = '当前网络异常，请稍后重试';

/** Returns the server's error message if users may see it, otherwise the fallback. */
export function getErrorMessage(failure: unknown, fallback = NETWORK_ERROR_MESSAGE): string {
  const response = failure instanceof RequestError ? failure.response : undefined;
  const message = response?.body?.message;
  if (typeof message !== 'string' || !message || !isUserFacing(response)) return fallback;
  return errorCodeMessages[message] ?? message;
}

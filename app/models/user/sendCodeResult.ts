import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import type { SmsSendResult } from 'app/domain/verification';

/** Result of requesting a verification code: the server's response, or the reason why it refused to send one. */
export interface SendCodeResult {
  error?: string;
  response?: SmsSendResult;
}

export async function toSendCodeResult(request: PromiseLike<unknown>): Promise<SendCodeResult> {
  try {
    return { response: (await request) as SmsSendResult | undefined };
  } catch (failure) {
    if (!(failure instanceof RequestError && failure.response?.body)) throw failure;
    return { error: getErrorMessage(failure) };
  }
}

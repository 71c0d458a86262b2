import { type ErrorBody, RequestError } from 'app/core/http/httpClient';
import type { SmsSendResult } from 'app/records/verification';

/** The server's answer to a request for a code: also a refusal is one. */
export type CodeAnswer = { refusal: Partial<ErrorBody> } | { refusal?: undefined; answer?: SmsSendResult };

export async function answerOf(request: PromiseLike<unknown>): Promise<CodeAnswer> {
  try {
    return { answer: (await request) as SmsSendResult | undefined };
  } catch (failure) {
    const refusal = failure instanceof RequestError ? failure.response?.body : undefined;
    if (!refusal) throw failure;
    return { refusal };
  }
}

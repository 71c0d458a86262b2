import { errorMessageOf } from 'app/core/http/errorMessageOf';
import { RequestError } from 'app/core/http/httpClient';
import type { SmsSendResult } from 'app/records/verification';

/** The server's answer to a request for a code, or why it refuses one. */
export interface CodeAnswer {
  refusal?: string;
  answer?: SmsSendResult;
}

export async function answerOf(request: PromiseLike<unknown>): Promise<CodeAnswer> {
  try {
    return { answer: (await request) as SmsSendResult | undefined };
  } catch (failure) {
    if (!(failure instanceof RequestError && failure.response?.body)) throw failure;
    return { refusal: errorMessageOf(failure) };
  }
}

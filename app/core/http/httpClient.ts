import { isConnected } from 'app/core/device/network';
import { deviceHeaders } from 'app/core/device/requestHeaders';
import { currentVersion } from 'app/core/device/version';
import { channel, isWeb } from 'app/core/edition';
import { Csrf } from 'app/core/globals';
import type { Id } from 'app/core/id';
import { isNumeric, parseServerJson } from 'app/core/parse';
import { createOrigin } from 'app/core/store/effectOrigin';
import { withTimeout } from 'app/core/withTimeout';
import type { Paging } from 'app/domain/paging';
import { isOwnHost, withBaseUrl } from './baseUrl';
import { rewriteForShop } from './o2oRewrite';
import { sendWithReauth } from './reauth';
import { replaceBrokenSessionCookie } from './sessionCookie';
import { toQueryString, type Url, withQuery } from './url';

export interface HttpResponse<Body> {
  status: number;
  /** The parsed JSON (see `parseServerJson`), or undefined if the response isn't JSON. */
  body: Body;
  text: string;
}

/** The JSON of an error response. */
export interface ErrorBody {
  message: string;
  status: number;
}

/**
 * Prefix of the Android client's error message if a write never reached the server. Must match
 * `native/ReliableHttpClient.kt`.
 */
export const NOT_SENT_PREFIX = 'Not sent: ';

/** Status codes of gateways in front of the API. The API itself may still have executed the request. */
const GATEWAY_ERROR_CODES = [502, 503, 504];

/** User-facing messages for error codes that the server sends instead of a message. */
export const errorCodeMessages: Partial<Record<string, string>> = { 'coupon.sendment.invalid': '无效活动' };

/** Whether the error message is meant for users. After a 5xx, only Chinese messages are; English ones are technical. */
export function isUserFacing({ status, body }: HttpResponse<Partial<ErrorBody> | undefined>) {
  const message = String(body?.message);
  return status < 500 || message in errorCodeMessages || /[\u4e00-\u9fff]/.test(message);
}

/** Whether the API rejected the request without executing it. False if the API crashed or a gateway responded. */
const isRejectedByApi = (response: HttpResponse<Partial<ErrorBody> | undefined>) =>
  isUserFacing(response) && !GATEWAY_ERROR_CODES.includes(response.status);

/** The error of every failed request. `status` and `response` are undefined if there was no response. */
export class RequestError extends Error {
  override name = 'RequestError';
  constructor(
    message: string,
    /** Method and path, without the query. */
    readonly request: string,
    readonly response?: HttpResponse<Partial<ErrorBody> | undefined>,
    /** The account that sent the request. Errors aren't shown to the next user. */
    readonly origin = createOrigin(),
    /** True for a write that may have succeeded anyway. See "Writes with an unknown outcome" in README.md. */
    readonly isOutcomeUnknown = false,
  ) {
    super(message);
  }
  get status(): number | undefined {
    return this.response?.status;
  }
  /** Whether the API rejected the content of the request. False for a 401 or 403, which are about the session. */
  get isRejection(): boolean {
    return (
      this.response !== undefined &&
      isRejectedByApi(this.response) &&
      ![401, 403].includes(this.response.status)
    );
  }
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type ContentType = 'json' | 'form';
const contentTypes = { json: 'application/json', form: 'application/x-www-form-urlencoded' };

/**
 * Timeouts are needed because a phone may lose its connection without an error. A write gets more time, because its
 * outcome is unknown after a timeout.
 */
const timeoutMs = (isWrite: boolean) => (isWrite ? 60_000 : 30_000);

/**
 * Makes `body()` a type error for anything but a record. The missing property in the error message names the method to
 * use instead: `useList` stands for `list()`.
 */
type RecordsOnly<Body> = [Extract<Body, readonly unknown[]>] extends [never]
  ? [Extract<Body, Paging<unknown>>] extends [never]
    ? [Body] extends [number]
      ? { useNumber: never }
      : [Body] extends [object | string | number | undefined]
        ? unknown
        : { useSucceeded: never }
    : { usePage: never }
  : { useList: never };

/**
 * A request to the server. It is sent when it is awaited, directly or through a method such as `body()` or `list()`.
 */
class Request<Body> implements PromiseLike<HttpResponse<Body>> {
  private search = '';
  private payload?: unknown;
  private contentType: ContentType = 'json';
  private headers: Record<string, string> = {};
  private response?: Promise<HttpResponse<Body>>;
  private isWrite: boolean;
  /** True once a write may have reached the server. */
  private mayHaveArrived = false;
  private allowsReauth = true;
  private readonly origin = createOrigin();

  constructor(
    private readonly method: Method,
    private readonly url: Url,
  ) {
    this.isWrite = method !== 'GET';
  }

  /** Marks a GET that changes something, so that its outcome counts as unknown if the response is lost. */
  writes(): this {
    this.isWrite = true;
    return this;
  }

  /**
   * Doesn't refresh the session before the request or after a 401. Only for the login check, which is what refreshes
   * it.
   */
  withoutReauth(): this {
    this.allowsReauth = false;
    return this;
  }

  query(query: object): this {
    this.search = [this.search, toQueryString(query)].filter(Boolean).join('&');
    return this;
  }

  send(payload: unknown): this {
    this.payload = payload;
    return this;
  }

  type(contentType: ContentType): this {
    this.contentType = contentType;
    return this;
  }

  set(headers: Record<string, string>): this {
    this.headers = { ...this.headers, ...headers };
    return this;
  }

  /** Sends the request on the first call. Later calls get the same response. */
  // biome-ignore lint/suspicious/noThenProperty: a request is awaited like a promise
  then<Result = HttpResponse<Body>, Failed = never>(
    onFulfilled?: ((response: HttpResponse<Body>) => Result | PromiseLike<Result>) | null,
    onRejected?: ((failure: RequestError) => Failed | PromiseLike<Failed>) | null,
  ): Promise<Result | Failed> {
    this.response ??= this.execute();
    return this.response.then(onFulfilled, onRejected);
  }

  catch<Failed = never>(onRejected: (failure: RequestError) => Failed | PromiseLike<Failed>) {
    return this.then(undefined, onRejected);
  }

  /**
   * Returns a record. There are separate methods for all other types. A GET rejects if the server sends a list. A write
   * doesn't, because it may have succeeded anyway.
   */
  async body(this: Request<Body> & RecordsOnly<Body>): Promise<Body> {
    const { body } = await this;
    if (this.method === 'GET' && Array.isArray(body)) throw this.unexpectedBody('record');
    return body;
  }

  /**
   * For calls whose response says only whether they succeeded. Returns false if the body is empty, 0, `null` or
   * `false`. If any 2xx status means success, await the request itself.
   */
  async succeeded(): Promise<boolean> {
    const { body, text } = await this;
    return body === undefined ? !/^(null)?$/.test(text.trim()) : Boolean(body);
  }

  /** For calls that return plain text, such as a URL. */
  async text(): Promise<string> {
    const { body, text } = await this;
    if (typeof body === 'object' && body !== null) throw this.unexpectedBody('text');
    return text;
  }

  /**
   * Returns a list, which is empty if the response is. Rejects anything else, so that a broken response doesn't look
   * like an empty list.
   */
  async list<Row>(this: Request<Row[] | undefined>): Promise<Row[]> {
    const { body = [] } = await this;
    if (!Array.isArray(body)) throw this.unexpectedBody('list');
    return body;
  }

  /** Returns one page of a list. If the response has no rows, the page is empty. */
  async page<Row>(this: Request<Paging<Row>>): Promise<Paging<Row>> {
    const { body } = await this;
    if (typeof body !== 'object' || Array.isArray(body)) throw this.unexpectedBody('page');
    const page: Partial<Paging<Row>> = body;
    return { data: [], total: 0, empty: true, ...page };
  }

  /** Returns a number, which the server may send as a string. Rejects anything else. */
  async number(this: Request<number>): Promise<number> {
    const { body } = await this;
    if (!isNumeric(body)) throw this.unexpectedBody('number');
    return Number(body);
  }

  /** Returns a user account, for example after a login. Rejects if the response contains no user ID. */
  async account<Account extends { id?: Id; userId?: Id }>(this: Request<Account>): Promise<Account> {
    const { body } = await this;
    if (!body?.id && !body?.userId) throw this.unexpectedBody('account');
    return body;
  }

  /**
   * Returns the response to a payout, whose `code` says whether the money was sent. After a 5xx the outcome is unknown,
   * because the server may have paid before it failed.
   */
  async resultCode<Coded extends { code?: Id }>(this: Request<Coded | undefined>): Promise<Coded> {
    const { body } = await this.catch((failure) => {
      throw Number(failure.status) >= 500 ? this.unexpectedBody('code') : failure;
    });
    if (body?.code === undefined) throw this.unexpectedBody('code');
    return body;
  }

  private unexpectedBody(expected: string) {
    return this.failure(`Unexpected response type, expected: ${expected}`);
  }

  private failure(message: string, response?: HttpResponse<Partial<ErrorBody> | undefined>) {
    const isOutcomeUnknown = this.mayHaveArrived && !(response && isRejectedByApi(response));
    return new RequestError(message, this.name, response, this.origin, isOutcomeUnknown);
  }

  private get name() {
    return `${this.method} ${withBaseUrl(rewriteForShop(this.url)).split('?')[0]}`;
  }

  private async execute(): Promise<HttpResponse<Body>> {
    const { status, text } = await this.sendWithTimeout().catch((failure: Error) => {
      throw this.failure(failure.message);
    });
    const body = this.parseBody(text);
    if (status >= 200 && status < 300) {
      if (body === undefined && isTruncatedJson(text)) throw this.failure('The response is truncated');
      if (body === undefined && isHtml(text)) throw this.failure('Received an HTML page instead of JSON');
      return { status, body: body as Body, text };
    }
    throw this.failure(text || `${status}`, { status, text, body: body as Partial<ErrorBody> });
  }

  private parseBody(text: string): unknown {
    try {
      return parseServerJson(text);
    } catch {
      return undefined;
    }
  }

  private sendWithTimeout(): Promise<{ status: number; text: string }> {
    const url = withBaseUrl(rewriteForShop(this.url));
    const send = async () => {
      this.mayHaveArrived = this.isWrite;
      const wasConnected = this.isWrite && isConnected();
      try {
        return await withTimeout(timeoutMs(this.isWrite), async (signal) => {
          const options = { ...this.options(url), signal };
          const response = await fetch(withQuery(url, this.search), options);
          if (isOwnHost(url)) await replaceBrokenSessionCookie(response);
          return { status: response.status, text: await response.text() };
        });
      } catch (failure) {
        if (String(failure).includes(NOT_SENT_PREFIX)) this.mayHaveArrived = false;
        // A phone that is switching networks may report for a moment that it is offline. So the write never arrived
        // only if the phone was offline both before the request and after it.
        this.mayHaveArrived &&= (await wasConnected) || (await isConnected());
        throw failure;
      }
    };
    const allowsReauth = this.allowsReauth && isOwnHost(url);
    return allowsReauth ? sendWithReauth(send, this.method !== 'GET') : send();
  }

  private options(url: string): RequestInit {
    const isOwn = isOwnHost(url);
    const hasBody = this.payload !== undefined;
    return {
      method: this.method,
      credentials: isOwn ? 'include' : 'omit',
      headers: {
        ...(hasBody && { 'content-type': contentTypes[this.contentType] }),
        ...(isOwn && { 'x-csrf-token': Csrf.get() }),
        'x-requested-with': 'XMLHttpRequest',
        'qu-channel': String(channel),
        'qu-version': currentVersion,
        ...deviceHeaders(this.isWrite),
        ...this.headers,
      },
      body: hasBody ? this.encodeBody() : undefined,
      // Bypass the HTTP cache. After the back button, browsers show cached responses, even those of a previous user.
      ...(isWeb && { cache: 'no-store' }),
    };
  }

  private encodeBody(): string {
    if (typeof this.payload === 'string') return this.payload;
    return this.contentType === 'form' ? toQueryString(this.payload as object) : JSON.stringify(this.payload);
  }
}

/** Whether the response is an HTML page, which gateways and public Wi-Fi networks may send instead of JSON. */
const isHtml = (text: string) => /<[a-z!?/]/i.test(text);

/**
 * Whether a response that can't be parsed starts like JSON. If the connection breaks, Android may report a partial
 * response as a success.
 */
const isTruncatedJson = (text: string) => /^\s*[[{]/.test(text);

const method =
  (name: Method) =>
  <Body = unknown>(url: Url) =>
    new Request<Body>(name, url);

/** Sends all requests to the server. See README.md for examples. */
export const httpClient = {
  get: method('GET'),
  post: method('POST'),
  put: method('PUT'),
  delete: method('DELETE'),
  del: method('DELETE'),
};

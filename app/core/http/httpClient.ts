import { isConnected } from 'app/core/device/network';
import { deviceHeaders } from 'app/core/device/requestHeaders';
import { currentVersion } from 'app/core/device/version';
import { channel, isWeb } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { isNumeric, readJson } from 'app/core/parse';
import { newOrigin } from 'app/core/store/account';
import { Csrf } from 'app/core/valueHolders';
import { withTimeout } from 'app/core/withTimeout';
import type { Paging } from 'app/records/paging';
import { isMallUrl, withBaseUrl } from './mallHost';
import { rewriteForShop } from './o2oRewrite';
import { keepOwnSession } from './ownSession';
import { sendWithReauth } from './reauth';
import { toQueryString, type Url, withQuery } from './url';

export interface Answer<Body> {
  status: number;
  /** What `readJson` makes of the answer when it is JSON; otherwise nothing. */
  body: Body;
  text: string;
}

/** The JSON text of a failed answer. */
export interface ErrorBody {
  message: string;
  status: number;
}

/** Starts the Android client's error message (`native/SteadyClient.kt`) if a write never reached the server. */
export const NOT_SENT = 'Not sent: ';

/** What a gateway says in the mall's place, whatever else stands in its answer. */
const GATEWAY_FAILURES = [502, 503, 504];

/** What the mall says by a code, in words. */
export const codeWords: Partial<Record<string, string>> = { 'coupon.sendment.invalid': '无效活动' };

/** What breaks down says so in English: that is for nobody's eyes, and says nothing of what was asked for. */
export function isForPeople({ status, body }: Answer<Partial<ErrorBody> | undefined>) {
  const message = String(body?.message);
  return status < 500 || message in codeWords || /[\u4e00-\u9fff]/.test(message);
}

/** Whether it is the mall itself that says why it did nothing. */
const isOwnWord = (answer: Answer<Partial<ErrorBody> | undefined>) =>
  isForPeople(answer) && !GATEWAY_FAILURES.includes(answer.status);

/** How every request fails. Without `status` and `response` no answer came. */
export class RequestError extends Error {
  override name = 'RequestError';
  constructor(
    message: string,
    /** Method and path, without the query. */
    readonly request: string,
    readonly response?: Answer<Partial<ErrorBody> | undefined>,
    /** Under which account it was sent. */
    readonly origin = newOrigin(),
    /** It was to write something, and may have done so. */
    readonly isLost = false,
  ) {
    super(message);
  }
  get status(): number | undefined {
    return this.response?.status;
  }
  /** The mall says no to what was asked for, and not to who asks. */
  get isRefusal(): boolean {
    return (
      this.response !== undefined && isOwnWord(this.response) && ![401, 403].includes(this.response.status)
    );
  }
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type ContentType = 'json' | 'form';
const contentTypes = { json: 'application/json', form: 'application/x-www-form-urlencoded' };

/** A phone may lose its network without a word. What is written is waited for longer: it may have been done. */
const patienceMs = (isWrite: boolean) => (isWrite ? 60_000 : 30_000);

/** Names the call to make in place of `body()`. */
type CheckedElsewhere<Body> = [Extract<Body, readonly unknown[]>] extends [never]
  ? [Extract<Body, Paging<unknown>>] extends [never]
    ? [Body] extends [number]
      ? { useNumber: never }
      : [Body] extends [object | string | number | undefined]
        ? unknown
        : { useYes: never }
    : { usePage: never }
  : { useList: never };

/** The calls that services may make of the server's answer. */
class Request<Body> implements PromiseLike<Answer<Body>> {
  private search = '';
  private payload?: unknown;
  private contentType: ContentType = 'json';
  private headers: Record<string, string> = {};
  private answer?: Promise<Answer<Body>>;
  private isWrite: boolean;
  /** It writes something, and may have left the device. */
  private isOut = false;
  private isRenewable = true;
  private readonly origin = newOrigin();

  constructor(
    private readonly method: Method,
    private readonly address: Url,
  ) {
    this.isWrite = method !== 'GET';
  }

  /** For a GET that changes something: without an answer it may have done so. */
  writes(): this {
    this.isWrite = true;
    return this;
  }

  /** For the question that renews the login: the first answer to it stands. */
  withoutReauth(): this {
    this.isRenewable = false;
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

  /** The request is sent once, however often its answer is asked for. */
  // biome-ignore lint/suspicious/noThenProperty: a request is awaited like a promise
  then<Result = Answer<Body>, Failed = never>(
    onAnswer?: ((answer: Answer<Body>) => Result | PromiseLike<Result>) | null,
    onFailure?: ((failure: RequestError) => Failed | PromiseLike<Failed>) | null,
  ): Promise<Result | Failed> {
    this.answer ??= this.ask();
    return this.answer.then(onAnswer, onFailure);
  }

  catch<Failed = never>(onFailure: (failure: RequestError) => Failed | PromiseLike<Failed>) {
    return this.then(undefined, onFailure);
  }

  /**
   * The record of an answer: what most services hand on. Whatever is no record has its own call. Who loads a record and
   * gets a list has nothing; what was written may have been done, whatever the answer.
   */
  async body(this: Request<Body> & CheckedElsewhere<Body>): Promise<Body> {
    const { body } = await this;
    if (this.method === 'GET' && Array.isArray(body)) throw this.unfit('record');
    return body;
  }

  /**
   * For a call that says no more than that it was done: whether it says so. Everything does but an empty answer, `false`
   * and 0; whoever only needs a success doesn't look.
   */
  async succeeded(): Promise<boolean> {
    const { body, text } = await this;
    return body === undefined ? !/^(null)?$/.test(text.trim()) : Boolean(body);
  }

  /** For a call that answers plain text, such as an address. */
  async text(): Promise<string> {
    const { body, text } = await this;
    if (typeof body === 'object' && body !== null) throw this.unfit('text');
    return text;
  }

  /** The rows of an answer; an empty one has none. Anything else doesn't say "nothing there": it failed. */
  async list<Row>(this: Request<Row[] | undefined>): Promise<Row[]> {
    const { body = [] } = await this;
    if (!Array.isArray(body)) throw this.unfit('list');
    return body;
  }

  /** A page of rows; one that leaves them out has none. */
  async page<Row>(this: Request<Paging<Row>>): Promise<Paging<Row>> {
    const { body } = await this;
    if (typeof body !== 'object' || Array.isArray(body)) throw this.unfit('page');
    const given: Partial<Paging<Row>> = body;
    return { data: [], total: 0, empty: true, ...given };
  }

  /** The number of an answer, which may come as a text; anything else failed. */
  async number(this: Request<number>): Promise<number> {
    const { body } = await this;
    if (!isNumeric(body)) throw this.unfit('number');
    return Number(body);
  }

  /** An account, also that of a login. An answer that names nobody failed. */
  async account<Account extends { id?: Id; userId?: Id }>(this: Request<Account>): Promise<Account> {
    const { body } = await this;
    if (!body?.id && !body?.userId) throw this.unfit('account');
    return body;
  }

  /** For money that goes out: only a code says what was done. A server that broke down may have paid first. */
  async resultCode<Coded extends { code?: Id }>(this: Request<Coded | undefined>): Promise<Coded> {
    const { body } = await this.catch((failure) => {
      throw Number(failure.status) >= 500 ? this.unfit('code') : failure;
    });
    if (body?.code === undefined) throw this.unfit('code');
    return body;
  }

  private unfit(wanted: string) {
    return this.failure(`The answer is no ${wanted}`);
  }

  private failure(message: string, response?: Answer<Partial<ErrorBody> | undefined>) {
    const isLost = this.isOut && !(response && isOwnWord(response));
    return new RequestError(message, this.name, response, this.origin, isLost);
  }

  private get name() {
    return `${this.method} ${withBaseUrl(rewriteForShop(this.address)).split('?')[0]}`;
  }

  private async ask(): Promise<Answer<Body>> {
    const { status, text } = await this.exchange().catch((failure: Error) => {
      throw this.failure(failure.message);
    });
    const body = this.parsed(text);
    if (status >= 200 && status < 300) {
      if (body === undefined && isBroken(text)) throw this.failure('The answer breaks off');
      if (body === undefined && isWebPage(text)) throw this.failure('A web page came in place of the answer');
      return { status, body: body as Body, text };
    }
    throw this.failure(text || `${status}`, { status, text, body: body as Partial<ErrorBody> });
  }

  private parsed(text: string): unknown {
    try {
      return readJson(text);
    } catch {
      return undefined;
    }
  }

  private exchange(): Promise<{ status: number; text: string }> {
    const address = withBaseUrl(rewriteForShop(this.address));
    const send = async () => {
      this.isOut = this.isWrite;
      const wasConnected = this.isWrite && isConnected();
      try {
        return await withTimeout(patienceMs(this.isWrite), async (signal) => {
          const options = { ...this.options(address), signal };
          const response = await fetch(withQuery(address, this.search), options);
          if (isMallUrl(address)) await keepOwnSession(response);
          return { status: response.status, text: await response.text() };
        });
      } catch (failure) {
        if (String(failure).includes(NOT_SENT)) this.isOut = false;
        // A phone that changes networks may say for a moment that it has none.
        this.isOut &&= (await wasConnected) || (await isConnected());
        throw failure;
      }
    };
    const isRenewable = this.isRenewable && isMallUrl(address);
    return isRenewable ? sendWithReauth(send, this.method !== 'GET') : send();
  }

  private options(address: string): RequestInit {
    const isMall = isMallUrl(address);
    const hasBody = this.payload !== undefined;
    return {
      method: this.method,
      credentials: isMall ? 'include' : 'omit',
      headers: {
        ...(hasBody && { 'content-type': contentTypes[this.contentType] }),
        ...(isMall && { 'x-csrf-token': Csrf.get() }),
        'x-requested-with': 'XMLHttpRequest',
        'qu-channel': String(channel),
        'qu-version': currentVersion,
        ...deviceHeaders(this.isWrite),
        ...this.headers,
      },
      body: hasBody ? this.encoded() : undefined,
      // A browser that goes back takes what it has kept, also when somebody else is logged in by now.
      ...(isWeb && { cache: 'no-store' }),
    };
  }

  private encoded(): string {
    if (typeof this.payload === 'string') return this.payload;
    return this.contentType === 'form' ? toQueryString(this.payload as object) : JSON.stringify(this.payload);
  }
}

/** What a gateway or a café's network sends in the mall's place: what isn't JSON and has a tag. */
const isWebPage = (text: string) => /<[a-z!?/]/i.test(text);

/** JSON that can't be read: Android hands over as a success what had come when the line broke. */
const isBroken = (text: string) => /^\s*[[{]/.test(text);

const method =
  (name: Method) =>
  <Body = unknown>(address: Url) =>
    new Request<Body>(name, address);

/** The one road to the mall's server: `httpClient.get<Item>(url\`/api/item/${id}\`).query({ regionId })`. */
export const httpClient = {
  get: method('GET'),
  post: method('POST'),
  put: method('PUT'),
  delete: method('DELETE'),
  del: method('DELETE'),
};

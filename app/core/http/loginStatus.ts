import { isWeb } from 'app/core/edition';
import { type Id, sameId } from 'app/core/id';
import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { Csrf } from 'app/core/valueHolders';
import { withTimeout } from 'app/core/withTimeout';
import { httpClient, RequestError } from './httpClient';
import { url } from './url';
import { dropUrlLogin, getUrlLogin, hasUrlLogin } from './urlLogin';

/** So long a login counts as confirmed, and is then looked after. */
const KEEP_ALIVE_MS = 600_000;
/** Nothing waits longer for a login to be renewed first. */
const RENEWAL_MS = 3000;

/** The logged-in user as the login check hands it out. */
export interface CheckedUser {
  id: Id;
  name: string;
  shopId?: Id;
  accessToken?: string;
  extra?: { accessToken?: string };
}

export interface LoginStatus {
  isLogin: boolean;
  _csrf?: string;
  result?: CheckedUser;
  /** Another site of the maker has handed the login over in the page's address. */
  isHandedOver?: boolean;
}

interface Person {
  /** Empty for a guest. */
  id: Id;
  /** The last time that the server was asked who is here. */
  askedAt: number;
  /** How often it has said that they still are, which keeps their login alive. */
  renewals: number;
  /** The last time it didn't. */
  isGone?: boolean;
  /** The last time that the server or a login confirmed it. */
  confirmed?: { at: number; user: CheckedUser };
}

/** Who is here, as the app's state has it; nothing while nobody knows. Another object for each change. */
let person: Person | undefined;
let request: { about?: Person; answer: Promise<LoginStatus> } | undefined;
let keepAlive: ReturnType<typeof setInterval> | undefined;
let renewal: Promise<boolean> | undefined;
let learn: (status: LoginStatus) => Promise<unknown> = async () => {};

/** Hands every answer to the app's state, whoever asked for it. */
export const onLoginStatus = (listener: typeof learn) => {
  learn = listener;
};

/** Called by the app's state whenever somebody else is here. What was asked before says nothing about them. */
export const setCurrentUser = (id?: Id) => {
  person = id === undefined ? undefined : { id, askedAt: Date.now(), renewals: 0 };
};

function restartKeepAlive() {
  clearInterval(keepAlive);
  keepAlive = setInterval(renewLogin, KEEP_ALIVE_MS);
}

/** Nobody has asked for it: of a login that has ended the next refused tap tells, and what is on screen stays until then. */
async function loadToken() {
  const about = person;
  const { _csrf } = await loadStatus();
  if (about === person) Csrf.set(_csrf);
}

/** Whoever asks meanwhile waits for the same answer. Tells whether one came. */
function renewLogin(): Promise<boolean> {
  renewal ??= loadToken()
    .then(
      () => true,
      () => false,
    )
    .finally(() => {
      renewal = undefined;
    });
  return renewal;
}

/** A question that was on its way already may come to nothing, as from before there was a network: another one follows. */
async function renewSurely(): Promise<boolean> {
  const isFromBefore = renewal !== undefined;
  return (await renewLogin()) || (isFromBefore && (await renewLogin()));
}

/** A broken answer makes nobody a guest. */
const saysWhoIsHere = (body?: Partial<LoginStatus>) => body?.isLogin === false || !!body?.result?.id;

/** The key by which a login is there again once its session has ended. */
export const accessTokenOf = ({ accessToken, extra }: Pick<CheckedUser, 'accessToken' | 'extra'>) =>
  accessToken || extra?.accessToken;

/** A browser's cookie says who is logged in, also after another of its pages has changed that. */
export async function saveAccessToken(key: string | undefined) {
  if (key && !isWeb && key !== peekStore('accessToken')) await setStore('accessToken', key);
}

async function loadStatus(): Promise<LoginStatus> {
  const about = person;
  const accessToken = await getStore('accessToken');
  const query = { accessToken, ...getUrlLogin(), type: 'hasLoginAction' };
  const { body } = await httpClient.get<LoginStatus>(url`/api/user/hasLogin`).query(query).withoutReauth();
  if (!saysWhoIsHere(body)) throw new RequestError('Nobody is named', 'GET /api/user/hasLogin');
  if (about && about === person) {
    about.askedAt = Date.now();
    about.isGone = !body.result || !sameId(about.id, body.result.id);
    if (body.result && !about.isGone) {
      about.renewals += 1;
      // The mall may name a new one, and take the old one no more.
      await saveAccessToken(accessTokenOf(body.result));
    }
  }
  return body;
}

async function ask(about?: Person): Promise<LoginStatus> {
  const isHandedOver = hasUrlLogin();
  const body = await loadStatus();
  dropUrlLogin();
  if (!keepAlive || body.isLogin) restartKeepAlive();
  if (about !== person) return body;
  if (person && !body.isLogin) person.confirmed = undefined;
  Csrf.set(body._csrf);
  await learn({ ...body, isHandedOver });
  return body;
}

/**
 * Asks the server who is logged in. The answer brings the token that writes need, keeps the login alive and is in the
 * app's state when this settles. Whoever asks meanwhile shares it.
 */
export function fetchLoginStatus(): Promise<LoginStatus> {
  if (request && request.about === person) return request.answer;
  const asked = {
    about: person,
    answer: ask(person).finally(() => {
      if (request === asked) request = undefined;
    }),
  };
  request = asked;
  return asked.answer;
}

/** What differs from person to person waits for a login that the page's address has brought. */
export async function urlLoginSettled() {
  if (hasUrlLogin()) await fetchLoginStatus().catch(() => {});
}

/** The phone's clock may have been set back. */
const isLongAgo = (time: number) => Math.abs(Date.now() - time) >= KEEP_ALIVE_MS;

/** The phone's timers sleep with it, and the login may run out meanwhile. */
const hasSlept = () => !!person?.id && isLongAgo(person.askedAt);

/** A guest may be a member whose key the device can't read: the server is asked again once it can. */
async function lookForKey() {
  if (peekStore('accessToken') !== undefined) return;
  await getStore('accessToken');
  if (peekStore('accessToken') !== undefined) await fetchLoginStatus();
}

/** To be called at every sign that somebody is there and the server can be reached. */
export function refreshSessionIfStale() {
  if (!person) void fetchLoginStatus().catch(() => {});
  else if (person.id === '') void lookForKey().catch(() => {});
  else if (hasSlept()) void renewLogin();
}

/**
 * For what is loaded anew because somebody comes back to the app: whether the mall still answers them. If not, what is on
 * screen stays until a tap asks for more.
 */
export async function isSessionAlive(): Promise<boolean> {
  const about = person;
  const isAnswered = await renewSurely();
  return isAnswered && (!about?.id || (about === person && !about.isGone));
}

/**
 * To be awaited before something is sent, or the server would answer a guest after the phone's sleep. Answers a function
 * for a refusal: a login may also end early. It has the login renewed, unless that has happened since, and tells whether
 * it is there again, and still the same person's.
 */
export async function ensureFreshSession(): Promise<() => Promise<boolean>> {
  const about = person;
  if (hasSlept()) await withTimeout(RENEWAL_MS, renewLogin).catch(() => {});
  const renewals = about?.renewals;
  return async () => {
    if (about?.id && about === person && about.renewals === renewals) await renewSurely();
    return about !== undefined && about === person && about.renewals !== renewals;
  };
}

/** Answers whether a new token came, and for the same person. */
export async function refreshCsrfToken(): Promise<boolean> {
  const before = { token: Csrf.get(), person };
  await fetchLoginStatus();
  return Csrf.get() !== before.token && person === before.person;
}

/** The server may know a user whom its login check doesn't name. */
async function askForUser(): Promise<CheckedUser> {
  const { body: result } = await httpClient.get<CheckedUser>(url`/api/user`);
  await learn({ isLogin: true, result });
  return result;
}

/** The logged-in user; a confirmed login holds for ten minutes. Rejects when the server knows no user. */
export async function checkUserIsLogin(): Promise<{ body: CheckedUser }> {
  const at = Date.now();
  if (person?.confirmed && !isLongAgo(person.confirmed.at)) {
    restartKeepAlive();
    return { body: person.confirmed.user };
  }
  const { isLogin, result } = await fetchLoginStatus();
  const user = isLogin && result ? result : await askForUser();
  if (person && sameId(person.id, user.id)) person.confirmed = { at, user };
  return { body: user };
}

interface ProfileNames {
  id?: Id;
  email?: string;
  mobile?: string;
  nickname?: string;
  realName?: string;
  username?: string;
}

/** Confirms the login of who is here. */
export function setLoginStatus({ userProfile = {} }: { userProfile?: ProfileNames }) {
  const { id = '', email, mobile, nickname, realName, username } = userProfile;
  const name = email || mobile || nickname || realName || username || '';
  if (person) person.confirmed = { at: Date.now(), user: { id, name } };
  restartKeepAlive();
}

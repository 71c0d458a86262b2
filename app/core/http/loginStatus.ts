import { type Id, sameId } from 'app/core/id';
import { getStore } from 'app/core/storage/store';
import { Csrf } from 'app/core/valueHolders';
import { dropAddressLogin, getAddressLogin, hasAddressLogin } from './addressLogin';
import { httpClient, RequestError } from './httpClient';
import { url } from './url';

const KEEP_ALIVE_MS = 600_000;
const CONFIRMED_FOR_MS = 600_000;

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
  /** The last time that the server said so, which keeps the login alive. Another object each time. */
  kept: { at: number };
  /** The last time that the server or a login confirmed it. */
  confirmed?: { at: number; user: CheckedUser };
}

/** Who is here, as the app's state has it; nothing while nobody knows. Another object for each change. */
let person: Person | undefined;
let question: { about?: Person; answer: Promise<LoginStatus> } | undefined;
let keepAlive: ReturnType<typeof setInterval> | undefined;
let renewal: Promise<void> | undefined;
let learn: (status: LoginStatus) => Promise<unknown> = async () => {};

/** Hands every answer to the app's state, whoever asked for it. */
export const onLoginStatus = (listener: typeof learn) => {
  learn = listener;
};

/** Called by the app's state whenever somebody else is here. What was asked before says nothing about them. */
export const setPerson = (id?: Id) => {
  person = id === undefined ? undefined : { id, kept: { at: Date.now() } };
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

/** Whoever asks meanwhile waits for the same answer. */
function renewLogin(): Promise<void> {
  renewal ??= loadToken()
    .catch(() => {})
    .finally(() => {
      renewal = undefined;
    });
  return renewal;
}

/** A broken answer makes nobody a guest. */
const saysWhoIsHere = (body?: Partial<LoginStatus>) => body?.isLogin === false || !!body?.result?.id;

async function loadStatus(): Promise<LoginStatus> {
  const accessToken = await getStore('accessToken');
  const query = { accessToken, ...getAddressLogin(), type: 'hasLoginAction' };
  const { body } = await httpClient.get<LoginStatus>(url`/api/user/hasLogin`).query(query).once();
  if (!saysWhoIsHere(body)) throw new RequestError('Nobody is named', 'GET /api/user/hasLogin');
  if (person && body.result && sameId(person.id, body.result.id)) person.kept = { at: Date.now() };
  return body;
}

async function ask(about?: Person): Promise<LoginStatus> {
  const isHandedOver = hasAddressLogin();
  const body = await loadStatus();
  dropAddressLogin();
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
export function askLoginStatus(): Promise<LoginStatus> {
  if (question && question.about === person) return question.answer;
  const asked = {
    about: person,
    answer: ask(person).finally(() => {
      if (question === asked) question = undefined;
    }),
  };
  question = asked;
  return asked.answer;
}

/** What differs from person to person waits for a login that the page's address has brought. */
export async function addressLoginSettled() {
  if (hasAddressLogin()) await askLoginStatus().catch(() => {});
}

/** The phone's timers sleep with it, and the login runs out meanwhile. */
async function renewAfterSleep() {
  if (person?.id && Date.now() - person.kept.at >= KEEP_ALIVE_MS) await renewLogin();
}

/** To be called at every sign that somebody is there and the server can be reached. */
export function lookAfterLogin() {
  if (person) void renewAfterSleep();
  else void askLoginStatus().catch(() => {});
}

/** Watches the login of who is here now. What it answers tells whether that login is still theirs, and was renewed since. */
export function watchLogin(): () => Promise<boolean> {
  const [about, kept] = [person, person?.kept];
  return async () => {
    await renewAfterSleep();
    return about !== undefined && about === person && about.kept !== kept;
  };
}

/** Answers whether a new token came, and for the same person. */
export async function renewToken(): Promise<boolean> {
  const before = { token: Csrf.get(), person };
  await askLoginStatus();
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
  if (person?.confirmed && at - person.confirmed.at < CONFIRMED_FOR_MS) {
    restartKeepAlive();
    return { body: person.confirmed.user };
  }
  const { isLogin, result } = await askLoginStatus();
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

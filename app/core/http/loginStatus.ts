import type { Id } from 'app/core/id';
import { clearPersonalStore, getStore, setStore } from 'app/core/storage/store';
import { Csrf } from 'app/core/valueHolders';
import { httpClient } from './httpClient';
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
}

interface Confirmation {
  at: number;
  user: CheckedUser;
}

let confirmation: Confirmation | undefined;
let keepAlive: ReturnType<typeof setInterval> | undefined;
/** Grows with each logout: a check begun before it says nothing about the login afterwards. */
let logouts = 0;
/** Questions are counted: an answer that comes after a newer one brings an old token. */
let lastQuestion = 0;
let newestAnswered = 0;

function restartKeepAlive() {
  clearInterval(keepAlive);
  keepAlive = setInterval(() => void askLoginStatus('hasLoginAction').catch(() => {}), KEEP_ALIVE_MS);
}

/** Asks the server who is logged in; the answer brings the CSRF token and keeps the login alive. */
export async function askLoginStatus(type: 'hasLoginAction' | 'checkUserIsLogin', accessToken?: string) {
  const query = {
    accessToken: accessToken ?? (await getStore('accessToken')),
    ticket: '',
    token: '',
    salespersonCode: '',
    phone: '',
    type,
  };
  lastQuestion += 1;
  const question = lastQuestion;
  const { body } = await httpClient.get<LoginStatus>(url`/api/user/hasLogin`).query(query);
  if (question > newestAnswered) {
    newestAnswered = question;
    Csrf.set(body._csrf);
  }
  if (!keepAlive || body.isLogin) restartKeepAlive();
  return body;
}

/** The logged-in user; a confirmed login holds for ten minutes. Rejects when the server knows no user. */
export async function checkUserIsLogin(): Promise<{ body: CheckedUser }> {
  const at = Date.now();
  if (confirmation && at - confirmation.at < CONFIRMED_FOR_MS) {
    restartKeepAlive();
    return { body: confirmation.user };
  }
  const begunAfter = logouts;
  const { isLogin, result } = await askLoginStatus('hasLoginAction');
  const user = isLogin && result ? result : (await httpClient.get<CheckedUser>(url`/api/user`)).body;
  if (begunAfter === logouts) confirmation = { at, user };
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

/** Records a login that has just been confirmed. */
export function setLoginStatus({ userProfile = {} }: { userProfile?: ProfileNames }) {
  const { id = '', email, mobile, nickname, realName, username } = userProfile;
  confirmation = {
    at: Date.now(),
    user: { id, name: email || mobile || nickname || realName || username || '' },
  };
  restartKeepAlive();
}

/** Forgets the login, on the device too. */
export async function resetLoginStatus() {
  logouts += 1;
  confirmation = undefined;
  await clearPersonalStore();
}

export const rememberBaseUser = ({ accessToken: _, extra: __, ...user }: CheckedUser) =>
  setStore('baseUser', user);

import { isWeb } from 'app/core/edition';
import { Csrf } from 'app/core/globals';
import { type Id, sameId } from 'app/core/id';
import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { withTimeout } from 'app/core/withTimeout';
import { httpClient, RequestError } from './httpClient';
import type { RequestSession } from './reauth';
import { url } from './url';
import { clearUrlLogin, getUrlLogin, hasUrlLogin } from './urlLogin';

/** How long a confirmed login is trusted, and how often the session is kept alive. */
const KEEP_ALIVE_MS = 600_000;
/** Requests wait no longer than this for a session refresh. */
const REFRESH_TIMEOUT_MS = 3000;

/** The logged-in user as returned by the login check. */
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
  /** Whether this login check used credentials from the page URL. See `urlLogin.ts`. */
  isFromUrl?: boolean;
}

interface CurrentUser {
  /** Empty for a guest. */
  id: Id;
  /** Time of the last login or login check. */
  checkedAt: number;
  /** How many login checks have confirmed this user. Each of them refreshes the session. */
  refreshCount: number;
  /** Whether the last login check returned another user or a guest. */
  isLoggedOut?: boolean;
  /** Set when a login or a login check confirms this user. Further checks are then skipped for a while. */
  confirmed?: { at: number; user: CheckedUser };
}

/**
 * The current user, as in the Redux store. Undefined until known. Each change creates a new object, so that a request
 * can use `===` to detect whether the user has changed since it was sent.
 */
let currentUser: CurrentUser | undefined;
let pendingCheck: { userAtStart?: CurrentUser; response: Promise<LoginStatus> } | undefined;
let keepAlive: ReturnType<typeof setInterval> | undefined;
let pendingRefresh: Promise<boolean> | undefined;
let notifyStore: (status: LoginStatus) => Promise<unknown> = async () => {};

/** Registers the listener that updates the Redux store after each login check. */
export const onLoginStatus = (listener: typeof notifyStore) => {
  notifyStore = listener;
};

/** Called by the Redux store whenever the user changes. Responses to earlier login checks are then ignored. */
export const setCurrentUser = (id?: Id) => {
  currentUser = id === undefined ? undefined : { id, checkedAt: Date.now(), refreshCount: 0 };
};

function restartKeepAlive() {
  clearInterval(keepAlive);
  keepAlive = setInterval(refreshSession, KEEP_ALIVE_MS);
}

/**
 * Refreshes the session and the CSRF token without notifying the listener. If the session has expired, the user can
 * keep reading, and is asked to log in only when their next action is rejected.
 */
async function refreshSilently() {
  const userAtStart = currentUser;
  const { _csrf } = await requestStatus();
  if (userAtStart === currentUser) Csrf.set(_csrf);
}

/** Refreshes the session. Simultaneous calls share one request. Resolves to whether the server responded. */
function refreshSession(): Promise<boolean> {
  pendingRefresh ??= refreshSilently()
    .then(
      () => true,
      () => false,
    )
    .finally(() => {
      pendingRefresh = undefined;
    });
  return pendingRefresh;
}

/**
 * Refreshes the session. Tries again if a refresh that was already in flight fails, because it may have started while
 * the phone was offline.
 */
async function refreshSessionReliably(): Promise<boolean> {
  const wasPending = pendingRefresh !== undefined;
  return (await refreshSession()) || (wasPending && (await refreshSession()));
}

/** A malformed response must not log the user out. */
const isValidStatus = (body?: Partial<LoginStatus>) => body?.isLogin === false || !!body?.result?.id;

/** The token that restores the login after the session has expired. */
export const getAccessToken = ({ accessToken, extra }: Pick<CheckedUser, 'accessToken' | 'extra'>) =>
  accessToken || extra?.accessToken;

/**
 * Stores the token on the device. Does nothing on the web, where the session cookie alone decides who is logged in,
 * because the user may have changed in another tab.
 */
export async function saveAccessToken(accessToken: string | undefined) {
  if (accessToken && !isWeb && accessToken !== peekStore('accessToken'))
    await setStore('accessToken', accessToken);
}

async function requestStatus(): Promise<LoginStatus> {
  const userAtStart = currentUser;
  const accessToken = await getStore('accessToken');
  const query = { accessToken, ...getUrlLogin(), type: 'hasLoginAction' };
  const { body } = await httpClient.get<LoginStatus>(url`/api/user/hasLogin`).query(query).withoutReauth();
  if (!isValidStatus(body))
    throw new RequestError('The login check returned no user', 'GET /api/user/hasLogin');
  if (userAtStart && userAtStart === currentUser) {
    userAtStart.checkedAt = Date.now();
    userAtStart.isLoggedOut = !body.result || !sameId(userAtStart.id, body.result.id);
    if (body.result && !userAtStart.isLoggedOut) {
      userAtStart.refreshCount += 1;
      // The server may replace the token and reject the old one from now on.
      await saveAccessToken(getAccessToken(body.result));
    }
  }
  return body;
}

async function checkLogin(userAtStart?: CurrentUser): Promise<LoginStatus> {
  const isFromUrl = hasUrlLogin();
  const body = await requestStatus();
  clearUrlLogin();
  if (!keepAlive || body.isLogin) restartKeepAlive();
  if (userAtStart !== currentUser) return body;
  if (currentUser && !body.isLogin) currentUser.confirmed = undefined;
  Csrf.set(body._csrf);
  await notifyStore({ ...body, isFromUrl });
  return body;
}

/**
 * Asks the server who is logged in. This also returns the CSRF token that writes need, extends the session, and updates
 * the Redux store before it resolves. Simultaneous calls share one request.
 */
export function fetchLoginStatus(): Promise<LoginStatus> {
  if (pendingCheck && pendingCheck.userAtStart === currentUser) return pendingCheck.response;
  const check = {
    userAtStart: currentUser,
    response: checkLogin(currentUser).finally(() => {
      if (pendingCheck === check) pendingCheck = undefined;
    }),
  };
  pendingCheck = check;
  return check.response;
}

/**
 * If the page URL contains credentials, waits until the server has processed them. Call this before you load data that
 * depends on the user.
 */
export async function waitForUrlLogin() {
  if (hasUrlLogin()) await fetchLoginStatus().catch(() => {});
}

/** Uses the absolute difference, because the phone's clock may have been set back. */
const isOutdated = (time: number) => Math.abs(Date.now() - time) >= KEEP_ALIVE_MS;

/** Timers pause while the phone sleeps, so the session may have expired since the last keep-alive. */
const mayHaveExpired = () => !!currentUser?.id && isOutdated(currentUser.checkedAt);

/**
 * Repeats the login check if the device couldn't read the access token before, because a logged-in user then looks like
 * a guest.
 */
async function retryReadingAccessToken() {
  if (peekStore('accessToken') !== undefined) return;
  await getStore('accessToken');
  if (peekStore('accessToken') !== undefined) await fetchLoginStatus();
}

/** Call this whenever the user returns to the app or the network is back. */
export function refreshSessionIfStale() {
  if (!currentUser) void fetchLoginStatus().catch(() => {});
  else if (currentUser.id === '') void retryReadingAccessToken().catch(() => {});
  else if (mayHaveExpired()) void refreshSession();
}

/**
 * Resolves to whether the session is still valid. Call this before a background refresh, and skip the refresh if it
 * isn't, so that the screen keeps the user's data.
 */
export async function isSessionAlive(): Promise<boolean> {
  const userAtStart = currentUser;
  const hasResponse = await refreshSessionReliably();
  return hasResponse && (!userAtStart?.id || (userAtStart === currentUser && !userAtStart.isLoggedOut));
}

/**
 * Call this before each request. Refreshes the session if it may have expired while the phone was asleep, because the
 * server would otherwise respond as to a guest.
 */
export async function prepareSession(): Promise<RequestSession> {
  const user = currentUser;
  if (mayHaveExpired()) await withTimeout(REFRESH_TIMEOUT_MS, refreshSession).catch(() => {});
  return { user, refreshCount: user?.refreshCount };
}

/**
 * Call this after a 401, because a session may also expire early. Refreshes the session, unless that has happened since
 * the request was sent. Resolves to whether the same user is logged in again, so that the request can be repeated.
 */
export async function recoverSession({ user, refreshCount }: RequestSession): Promise<boolean> {
  if (user === undefined || user !== currentUser) return false;
  if (currentUser.id && currentUser.refreshCount === refreshCount) await refreshSessionReliably();
  return user === currentUser && currentUser.refreshCount !== refreshCount;
}

/** Fetches a new CSRF token. Resolves to false if the token is unchanged or the user has changed. */
export async function refreshCsrfToken(): Promise<boolean> {
  const before = { token: Csrf.get(), currentUser };
  await fetchLoginStatus();
  return Csrf.get() !== before.token && currentUser === before.currentUser;
}

/** Fallback if the login check returns no user, because this endpoint may still recognize them. Rejects for guests. */
async function fetchUser(): Promise<CheckedUser> {
  const { body: result } = await httpClient.get<CheckedUser>(url`/api/user`);
  await notifyStore({ isLogin: true, result });
  return result;
}

/** Returns the logged-in user. A confirmed login is trusted for ten minutes. Rejects for guests. */
export async function checkUserIsLogin(): Promise<{ body: CheckedUser }> {
  const at = Date.now();
  if (currentUser?.confirmed && !isOutdated(currentUser.confirmed.at)) {
    restartKeepAlive();
    return { body: currentUser.confirmed.user };
  }
  const { isLogin, result } = await fetchLoginStatus();
  const user = isLogin && result ? result : await fetchUser();
  if (currentUser && sameId(currentUser.id, user.id)) currentUser.confirmed = { at, user };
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

/** Call this after a login, so that `checkUserIsLogin` trusts the user without a login check. */
export function setLoginStatus({ userProfile = {} }: { userProfile?: ProfileNames }) {
  const { id = '', email, mobile, nickname, realName, username } = userProfile;
  const name = email || mobile || nickname || realName || username || '';
  if (currentUser) currentUser.confirmed = { at: Date.now(), user: { id, name } };
  restartKeepAlive();
}

import { login as loginToChat } from 'app/components/chat/openChat';
import { isWeb } from 'app/core/edition';
import { setLoginStatus } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { type NavigateAction, navigateTo } from 'app/core/navigation/actions';
import { isLoginScreen } from 'app/core/navigation/pages';
import { sameAccount } from 'app/core/store/account';
import type { Action } from 'app/core/store/action';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import { keepQuiet } from 'app/core/store/failures';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { trackResponseOrder } from 'app/core/store/responseOrder';
import type { RouteName } from 'app/pages';
import type { BindingAims } from 'app/pages/user/bindMobile/useAfterBinding';
import type { User, UserProfile } from 'app/records/person';
import { merchantGate } from 'app/records/person/roles';
import type { ShareInfo } from 'app/records/share';
import { normalizeShareId } from 'app/records/share/shareId';
import { setTrackShare } from 'app/services/activity';
import { getReadMsgAll } from 'app/services/news';
import { bindDeviceToken } from 'app/services/push';
import { getShopInfo } from 'app/services/shop';
import { getLdapQiyu, getUserInfo, getUserLevel } from 'app/services/user';
import { enterAccount } from './accountChange';
import { rememberSharer, sharerOf } from './sharer';
import { loadFirstParcel } from './shipments';

/** What a shared link carries of its sharer. */
export interface SharedLink {
  shareId?: string;
  action?: string;
  date?: string;
  /** "true" for a link from the customer-service desk. */
  isCsd?: string;
}

export interface AccountActions {
  /**
   * Loads the profile and the account. Answers false when the person was sent to another screen: a merchant to their
   * duties, an account without a mobile number to the binding, which then leads to the aims.
   */
  'user/getUserLevel': Action<{ payload?: { profile?: UserProfile; aims?: BindingAims } }, boolean>;
  /** Loads the account with its roles; answers as `user/getUserLevel`. */
  'user/getUserInfo': Action<{ userId?: Id }, boolean>;
  /** Loads the shop and the people around the account, and tells customer service who is here. */
  'user/getSurroundings': Action;
  'user/setTrackShare': Action<{ payload?: SharedLink }, ShareInfo>;
  'user/bindDeviceToken': Action;
  'user/getUnReadMsgNum': Action;
}

/**
 * Opens a screen that has to be dealt with first, unless the person is there already or on the last step of it. A login
 * that has come over it goes by itself, and what was typed is still there.
 */
function* sendTo(action: NavigateAction, lastStep?: RouteName): SagaGenerator {
  const { routes } = yield* select(({ router }) => router);
  const seen = [routes.at(-1), routes.findLast(({ routeName }) => !isLoginScreen(routeName))];
  const isThere = seen.some((route) => route && [action.routeName, lastStep].includes(route.routeName));
  if (!isThere) yield* put(action);
}

/** Tells the server through whose share the user came. */
function* trackShare(given: SharedLink = {}): SagaGenerator<ShareInfo> {
  const { shareId = '', isCsd } = yield* sharerOf(given);
  const shareInfo = yield* call(setTrackShare, { shareId: normalizeShareId(shareId), isCsd });
  yield* sameAccount();
  yield* call(rememberSharer, shareInfo);
  yield* put({ type: 'user/success', payload: { shareInfo } });
  return shareInfo;
}

/** Who sent the user here is good to know; nothing waits for it. */
function* trackSilently(given?: SharedLink): SagaGenerator<ShareInfo> {
  try {
    return yield* trackShare(given);
  } catch {
    return {};
  }
}

/** The partner shop or the employee behind an account. */
function* signOf({ extra = {} }: User): SagaGenerator<Partial<User>> {
  const { shopInfo: sharer = {} } = yield* trackSilently();
  const shopId = extra.o2oShopId || extra.o2oShopIdRelation;
  if (shopId) {
    const loaded = yield* select(({ shop }) => shop.shopInfo);
    const shop = sameId(loaded.id, shopId) ? loaded : yield* call(getShopInfo, shopId);
    const { outerId = '', address = '', servicePhone = '' } = shop ?? {};
    return { o2oShopInfo: { outerId, address, servicePhone } };
  }
  if (extra.source !== 'LDAP' && !extra.refererIdLdap) return {};
  const cn = sharer.cn || sharer.extra?.refererCnName || '';
  const email = sharer.email || sharer.extra?.refererEmail || '';
  return { ldapSignage: { cn, email } };
}

export const accountEffects: EffectsOf<AccountActions> = {
  *getUserLevel({ payload }) {
    const counts = trackResponseOrder('user/profile');
    const profile = payload?.profile ?? (yield* call(getUserLevel));
    yield* sameAccount();
    if (!counts()) return yield* select(({ user }) => user.isLogin);
    const { id, mobile, o2oMobile } = profile;
    // On the mall's website the login alone asks for the number.
    if (!mobile && !isWeb) {
      yield* enterAccount('binding', id);
      yield* sendTo(
        navigateTo('OldBindMobile', { ...payload?.aims, ...(o2oMobile && { toVerify: o2oMobile }) }),
      );
      return false;
    }
    yield* enterAccount('member', id);
    setLoginStatus({ userProfile: profile });
    yield* put({ type: 'user/success', payload: { userInfo: profile } });
    return yield* putAndWait({ type: 'user/getUserInfo', userId: id });
  },

  *getUserInfo({ userId }) {
    const id = userId || (yield* select(({ user }) => user.userId));
    if (!id) return true;
    const counts = trackResponseOrder('user/account');
    const loaded = yield* call(getUserInfo, id);
    yield* sameAccount();
    const known = yield* select(({ user }) => user.loginInfo);
    const loginInfo = sameId(known.id, loaded.id) ? { ...known, ...loaded } : loaded;
    const { extra = {} } = loginInfo;
    const gate = merchantGate(extra);
    if (!counts()) return !gate;
    const shopId = extra.o2oShopId || extra.o2oShopIdRelation || null;
    // A partner's shop has an app, and no website.
    if (!isWeb) yield* put({ type: 'system/saveShopIdToken', payload: shopId });
    yield* put({ type: 'user/success', payload: { loginInfo } });
    yield* put({ type: 'user/detectUserRole', payload: loginInfo });

    if (gate === 'agreement') yield* sendTo(navigateTo('SellerProtocol', { showBottomBtn: true }));
    if (gate === 'data')
      yield* sendTo(
        navigateTo('InformationMaintenance', { o2oShopId: extra.o2oShopId }),
        'O2OShopConfirmCode',
      );
    if (gate) return false;
    yield* put({ type: 'user/getSurroundings' });
    return true;
  },

  *getSurroundings() {
    const account = yield* select(({ user }) => user.loginInfo);
    if (!account.id) return;
    const sign = yield* signOf(account as User);
    const qiyuInfo = (yield* call(getLdapQiyu)) || {};
    const { loginInfo } = yield* select(({ user }) => user);
    yield* sameAccount();
    const complete = { ...loginInfo, ...sign, qiyuInfo } as User;
    yield* put({ type: 'user/success', payload: { loginInfo: complete } });
    yield* put({ type: 'user/detectUserRole', payload: complete });
    loginToChat(complete);
    yield* loadFirstParcel();
  },

  *setTrackShare({ payload }) {
    return yield* trackSilently(payload);
  },

  *bindDeviceToken() {
    const { deviceToken, deviceType } = yield* select(({ push }) => push);
    if (deviceToken) yield* call(bindDeviceToken, { deviceToken, deviceType });
  },

  *getUnReadMsgNum() {
    if (!(yield* select(({ user }) => user.isLogin))) return;
    try {
      const unReadMsgNum = yield* call(getReadMsgAll, { read: 0 });
      yield* put({ type: 'user/success', payload: { unReadMsgNum } });
    } catch (failure) {
      // The badge keeps its number.
      keepQuiet(failure);
      throw failure;
    }
  },
};

import { login as loginToChat } from 'app/components/chat/openChat';
import { isWeb } from 'app/core/edition';
import { setLoginStatus } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { type NavigateAction, navigateTo } from 'app/core/navigation/actions';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import type { Action } from 'app/core/store/action';
import { cancelIfAccountChanged } from 'app/core/store/effectOrigin';
import { call, put, putAndWait, select } from 'app/core/store/effects';
import { markAsReported } from 'app/core/store/failures';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { trackResponseOrder } from 'app/core/store/responseOrder';
import type { User, UserProfile } from 'app/domain/person';
import { getRequiredMerchantStep } from 'app/domain/person/roles';
import type { ShareInfo } from 'app/domain/share';
import { normalizeShareId } from 'app/domain/share/shareId';
import type { RouteName } from 'app/pages';
import type { AfterBindingOptions } from 'app/pages/auth/bindMobile/useAfterBinding';
import { setTrackShare } from 'app/services/activity';
import { getReadMsgAll } from 'app/services/news';
import { bindDeviceToken } from 'app/services/push';
import { getShopInfo } from 'app/services/shop';
import { getLdapQiyu, getUserInfo, getUserLevel } from 'app/services/user';
import { switchToAccount } from './accountChange';
import { resolveSharer, storeSharer } from './sharer';
import { preloadParcel } from './shipments';

/** URL params of a shared link. */
export interface SharedLink {
  shareId?: string;
  action?: string;
  date?: string;
  /** "true": the link comes from customer service. */
  isCsd?: string;
}

export interface AccountActions {
  /**
   * Loads the profile and the account. Resolves to false if another screen was opened first: for shop owners who must
   * complete their data, or for accounts that must bind a mobile number. `aims` is what to open after the binding.
   */
  'user/getUserLevel': Action<{ payload?: { profile?: UserProfile; aims?: AfterBindingOptions } }, boolean>;
  /** Loads the account with its roles. Resolves to false if a shop owner must complete their data first. */
  'user/getUserInfo': Action<{ userId?: Id }, boolean>;
  /** Loads the user's shop and referrer, and passes the account data to the customer service chat. */
  'user/loadAccountContext': Action;
  /** Reports to the server who referred the user. Resolves to data about the referrer, or to an empty object. */
  'user/setTrackShare': Action<{ payload?: SharedLink }, ShareInfo>;
  /** Links this device to the account, so that it gets the user's notifications. */
  'user/bindDeviceToken': Action;
  'user/getUnReadMsgNum': Action;
}

/**
 * Opens a screen that the user must complete first. Does nothing if it or its last step is already open, even below a
 * login form, so that the input there isn't lost.
 */
function* openRequiredScreen(action: NavigateAction, lastStep?: RouteName): SagaGenerator {
  const { routes } = yield* select(({ router }) => router);
  const visibleRoutes = [routes.at(-1), routes.findLast(({ routeName }) => !isLoginScreen(routeName))];
  const isAlreadyOpen = visibleRoutes.some(
    (route) => route && [action.routeName, lastStep].includes(route.routeName),
  );
  if (!isAlreadyOpen) yield* put(action);
}

/** Reports to the server who referred the user. */
function* trackSharer(sharedLink: SharedLink = {}): SagaGenerator<ShareInfo> {
  const { shareId = '', isCsd } = yield* resolveSharer(sharedLink);
  const shareInfo = yield* call(setTrackShare, { shareId: normalizeShareId(shareId), isCsd });
  yield* cancelIfAccountChanged();
  yield* call(storeSharer, shareInfo);
  yield* put({ type: 'user/success', payload: { shareInfo } });
  return shareInfo;
}

/** Like `trackSharer`, but ignores errors, because the referrer is optional. */
function* tryTrackSharer(sharedLink?: SharedLink): SagaGenerator<ShareInfo> {
  try {
    return yield* trackSharer(sharedLink);
  } catch {
    return {};
  }
}

/** Loads the partner shop that the user belongs to, or the employee data. */
function* loadShopSign({ extra = {} }: User): SagaGenerator<Partial<User>> {
  const { shopInfo: sharer = {} } = yield* tryTrackSharer();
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
    const isCurrent = trackResponseOrder('user/profile');
    const profile = payload?.profile ?? (yield* call(getUserLevel));
    yield* cancelIfAccountChanged();
    if (!isCurrent()) return yield* select(({ user }) => user.isLogin);
    const { id, mobile, o2oMobile } = profile;
    // On the web, only the login form asks for a mobile number.
    if (!mobile && !isWeb) {
      yield* switchToAccount('binding', id);
      yield* openRequiredScreen(
        navigateTo('OldBindMobile', { ...payload?.aims, ...(o2oMobile && { toVerify: o2oMobile }) }),
      );
      return false;
    }
    yield* switchToAccount('member', id);
    setLoginStatus({ userProfile: profile });
    yield* put({ type: 'user/success', payload: { userInfo: profile } });
    return yield* putAndWait({ type: 'user/getUserInfo', userId: id });
  },

  *getUserInfo({ userId }) {
    const id = userId || (yield* select(({ user }) => user.userId));
    if (!id) return true;
    const isCurrent = trackResponseOrder('user/account');
    const loaded = yield* call(getUserInfo, id);
    yield* cancelIfAccountChanged();
    const currentInfo = yield* select(({ user }) => user.loginInfo);
    const loginInfo = sameId(currentInfo.id, loaded.id) ? { ...currentInfo, ...loaded } : loaded;
    const { extra = {} } = loginInfo;
    const requiredStep = getRequiredMerchantStep(extra);
    if (!isCurrent()) return !requiredStep;
    const shopId = extra.o2oShopId || extra.o2oShopIdRelation || null;
    // Partner shops exist only in the app.
    if (!isWeb) yield* put({ type: 'system/saveShopIdToken', payload: shopId });
    yield* put({ type: 'user/success', payload: { loginInfo } });
    yield* put({ type: 'user/detectUserRole', payload: loginInfo });

    if (requiredStep === 'agreement')
      yield* openRequiredScreen(navigateTo('SellerProtocol', { showBottomBtn: true }));
    if (requiredStep === 'data')
      yield* openRequiredScreen(
        navigateTo('InformationMaintenance', { o2oShopId: extra.o2oShopId }),
        'O2OShopConfirmCode',
      );
    if (requiredStep) return false;
    yield* put({ type: 'user/loadAccountContext' });
    return true;
  },

  *loadAccountContext() {
    const account = yield* select(({ user }) => user.loginInfo);
    if (!account.id) return;
    const sign = yield* loadShopSign(account as User);
    const qiyuInfo = (yield* call(getLdapQiyu)) || {};
    const { loginInfo } = yield* select(({ user }) => user);
    yield* cancelIfAccountChanged();
    const complete = { ...loginInfo, ...sign, qiyuInfo } as User;
    yield* put({ type: 'user/success', payload: { loginInfo: complete } });
    yield* put({ type: 'user/detectUserRole', payload: complete });
    loginToChat(complete);
    yield* preloadParcel();
  },

  *setTrackShare({ payload }) {
    return yield* tryTrackSharer(payload);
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
      // Don't report the error, because the badge just keeps the last number.
      markAsReported(failure);
      throw failure;
    }
  },
};

import { login as loginToChat } from 'app/components/chat/openChat';
import { isWeb } from 'app/core/edition';
import { setLoginStatus } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { type NavigateAction, navigateTo } from 'app/core/navigation/actions';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { cancelIfAccountChanged } from 'app/core/store/account';
import type { Action } from 'app/core/store/action';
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
  'user/getUserLevel': Action<{ payload?: { profile?: UserProfile; aims?: AfterBindingOptions } }, boolean>;
  /** Loads the account with its roles; answers as `user/getUserLevel`. */
  'user/getUserInfo': Action<{ userId?: Id }, boolean>;
  /** Loads the shop and the people around the account, and tells customer service who is here. */
  'user/loadAccountContext': Action;
  'user/setTrackShare': Action<{ payload?: SharedLink }, ShareInfo>;
  'user/bindDeviceToken': Action;
  'user/getUnReadMsgNum': Action;
}

/**
 * Opens a screen that has to be dealt with first, unless the person is there already or on the last step of it. A login
 * that has come over it goes by itself, and what was typed is still there.
 */
function* openRequiredScreen(action: NavigateAction, lastStep?: RouteName): SagaGenerator {
  const { routes } = yield* select(({ router }) => router);
  const visibleRoutes = [routes.at(-1), routes.findLast(({ routeName }) => !isLoginScreen(routeName))];
  const isAlreadyOpen = visibleRoutes.some(
    (route) => route && [action.routeName, lastStep].includes(route.routeName),
  );
  if (!isAlreadyOpen) yield* put(action);
}

/** Tells the server through whose share the user came. */
function* trackSharer(sharedLink: SharedLink = {}): SagaGenerator<ShareInfo> {
  const { shareId = '', isCsd } = yield* resolveSharer(sharedLink);
  const shareInfo = yield* call(setTrackShare, { shareId: normalizeShareId(shareId), isCsd });
  yield* cancelIfAccountChanged();
  yield* call(storeSharer, shareInfo);
  yield* put({ type: 'user/success', payload: { shareInfo } });
  return shareInfo;
}

/** Who sent the user here is good to know; nothing waits for it. */
function* tryTrackSharer(sharedLink?: SharedLink): SagaGenerator<ShareInfo> {
  try {
    return yield* trackSharer(sharedLink);
  } catch {
    return {};
  }
}

/** The partner shop or the employee behind an account. */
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
    // On the mall's website the login alone asks for the number.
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
    // A partner's shop has an app, and no website.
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
      // The badge keeps its number.
      markAsReported(failure);
      throw failure;
    }
  },
};

import { hasSubmittedValues, recoverFromServer } from 'app/core/http/unknownOutcome';
import type { Action } from 'app/core/store/action';
import { call, put, reloadAfterWrite, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { trackResponseOrder } from 'app/core/store/responseOrder';
import type { UserExtra, UserProfile } from 'app/domain/person';
import {
  getInitNeigouStatus,
  getUserLevel,
  showLdapPurchase,
  switchNeigouQualification,
  updateExtra,
  updateProfile,
} from 'app/services/user';
import type { UserState } from './state';

export type ProfileChange = Partial<Omit<UserProfile, 'id'>>;

export interface SettingActions {
  /** Changes fields of the profile, and waits until it has been reloaded. */
  'user/updateProfile': Action<{ payload: { changeInfo: ProfileChange } }>;
  'user/updateExtra': Action<{ payload: { key: keyof UserExtra; value: string | number } }>;
  /** Loads whether the user can buy at employee prices. */
  'user/showLdapPurchase': Action;
  /** Loads the settings for discounted purchases of employees. */
  'user/getInitNeigouStatus': Action;
  /** Turns discounted purchases for employees on or off. */
  'user/switchNeigouQualification': Action<{ payload: { enabled: boolean } }>;
}

/** Stores a changed profile, and ignores responses that were requested before the change. */
export function* storeProfile(userInfo: UserState['userInfo']): SagaGenerator {
  trackResponseOrder('user/profile')();
  yield* put({ type: 'user/success', payload: { userInfo } });
}

export const settingEffects: EffectsOf<SettingActions> = {
  *updateProfile({ payload: { changeInfo } }) {
    const { userInfo } = yield* select(({ user }) => user);
    // The server deletes fields that are missing in the request, so always send the whole profile.
    const currentProfile = userInfo.id ? userInfo : yield* call(getUserLevel);
    const changed = { ...currentProfile, ...changeInfo };
    yield* call(
      recoverFromServer,
      () => updateProfile(changed),
      async () => hasSubmittedValues(changeInfo, await getUserLevel()),
    );
    yield* storeProfile(changed);
    yield* reloadAfterWrite({ type: 'user/getUserLevel' });
  },

  *updateExtra({ payload }) {
    yield* call(updateExtra, payload);
    trackResponseOrder('user/account')();
    const { loginInfo } = yield* select(({ user }) => user);
    const extra = { ...loginInfo.extra, [payload.key]: payload.value };
    yield* put({ type: 'user/success', payload: { loginInfo: { ...loginInfo, extra } } });
  },

  *showLdapPurchase() {
    const hasNeigouQualification = yield* call(showLdapPurchase);
    yield* put({ type: 'user/success', payload: { hasNeigouQualification } });
  },

  *getInitNeigouStatus() {
    const neigouStatus = yield* call(getInitNeigouStatus);
    if (neigouStatus) yield* put({ type: 'user/success', payload: { neigouStatus } });
  },

  *switchNeigouQualification({ payload: { enabled } }) {
    yield* call(
      recoverFromServer,
      () => switchNeigouQualification(enabled),
      async () => (await getInitNeigouStatus())?.employeeDiscountEnable === enabled,
    );
    const { neigouStatus } = yield* select(({ user }) => user);
    const changed = { ...neigouStatus, employeeDiscountEnable: enabled };
    yield* put({ type: 'user/success', payload: { neigouStatus: changed } });
  },
};

import { Toast } from 'app/components/overlay/Toast';
import { hasSubmittedValues, recoverFromServer, verifyOnServer } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, reloadAfterWrite, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { AddressFilter, NewReceiverInfo, ReceiverInfo, Region } from 'app/domain/address';
import {
  createReceiverInfo,
  deleteAddress,
  getCityList,
  getReceiverInfo,
  setDefaultAddress,
  updateReceiverInfo,
} from 'app/services/address';

interface AddressSubmission {
  addressInfo: NewReceiverInfo;
  /** Filter of the address list below the form, for reloading it. */
  queryParams?: AddressFilter;
}

export interface AddressActions {
  'user/getReceiverInfo': Action<{ payload: { queryParams?: AddressFilter } }, ReceiverInfo[]>;
  /** Resolves to the ID of the new address, or to undefined if the server didn't accept it. */
  'user/createReceiverInfo': Action<{ payload: AddressSubmission }, Id | undefined>;
  /** Resolves to whether the address was changed. */
  'user/updateReceiverInfo': Action<{ payload: AddressSubmission & { id: Id } }, boolean>;
  'user/deleteAddress': Action<{ payload: { id: Id } }>;
  'user/setDefaultAddress': Action<{ payload: { id: Id } }>;
  /** Resolves to the regions below the given one, or to null if the request fails. */
  'user/getCityList': Action<{ payload: { id: Id } }, Region[] | null>;
}

function replaceOrAddAddress(addresses: ReceiverInfo[], saved: ReceiverInfo): ReceiverInfo[] {
  const others = saved.isDefault ? addresses.map((address) => ({ ...address, isDefault: false })) : addresses;
  const isNew = !others.some(({ id }) => sameId(id, saved.id));
  return isNew
    ? [...others, saved]
    : others.map((address) => (sameId(address.id, saved.id) ? saved : address));
}

/** Adds a saved address to the state, so that the address list is up to date even if it fails to reload. */
function* storeAddress(id: Id, { addressInfo, queryParams }: AddressSubmission): SagaGenerator {
  const { addressList } = yield* select(({ user }) => user);
  const saved = { ...addressInfo, id, updatedAt: Date.now() };
  yield* put({ type: 'user/success', payload: { addressList: replaceOrAddAddress(addressList, saved) } });
  yield* reloadAfterWrite({ type: 'user/getReceiverInfo', payload: { queryParams } });
}

export const addressEffects: EffectsOf<AddressActions> = {
  *getReceiverInfo({ payload: { queryParams } }) {
    const addressList = (yield* call(getReceiverInfo, queryParams)) || [];
    yield* put({ type: 'user/success', payload: { addressList } });
    return addressList;
  },

  *createReceiverInfo({ payload }) {
    const id = yield* call(createReceiverInfo, payload.addressInfo);
    if (id) yield* storeAddress(id, payload);
    return id || undefined;
  },

  *updateReceiverInfo({ payload: { id, ...submission } }) {
    const { addressInfo } = submission;
    const isUpdated = yield* call(
      verifyOnServer,
      () => updateReceiverInfo(id, addressInfo),
      async () => {
        const address = (await getReceiverInfo()).find((saved) => sameId(saved.id, id));
        return hasSubmittedValues(addressInfo, address);
      },
    );
    if (isUpdated) yield* storeAddress(id, submission);
    return isUpdated;
  },

  *deleteAddress({ payload: { id } }) {
    yield* call(deleteAddress, id);
    Toast.info('删除成功');
    const { addressList } = yield* select(({ user }) => user);
    const remaining = addressList.filter((address) => !sameId(address.id, id));
    yield* put({ type: 'user/success', payload: { addressList: remaining } });
  },

  *setDefaultAddress({ payload: { id } }) {
    yield* call(
      recoverFromServer,
      () => setDefaultAddress(id),
      async () => (await getReceiverInfo()).some((address) => address.isDefault && sameId(address.id, id)),
    );
    // Update the state now, because the list reloads later. If the user edits this address before that, the form would
    // save it with `isDefault: false`.
    const { addressList } = yield* select(({ user }) => user);
    const changed = addressList.map((address) => ({ ...address, isDefault: sameId(address.id, id) }));
    yield* put({ type: 'user/success', payload: { addressList: changed } });
  },

  getCityList: ({ payload: { id } }) => call(getCityList, id),
};

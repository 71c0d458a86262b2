import type { Id } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/records/address';
import { defaultFirst } from 'app/records/defaultFirst';
import { useMemo, useState } from 'react';
import { type AddressAim, addressFilter } from '../addressFilter';

/** The user's addresses and what can be done with them. */
export function useAddressBook(aim: AddressAim) {
  const dispatch = useDispatch();
  const queryParams = useMemo(() => addressFilter(aim), [aim]);
  const addressList = useAppState(({ user }) => user.addressList);
  const sorted = useMemo(() => defaultFirst(addressList), [addressList]);
  // What is there already may be more than the shop delivers to.
  const [isKnown, setKnown] = useState(!queryParams.filterShopId);

  const load = async (): Promise<ReceiverInfo[]> => {
    const loaded = await dispatch({ type: 'user/getReceiverInfo', payload: { queryParams } });
    setKnown(true);
    return loaded;
  };
  const makeDefault = async (id: Id) => {
    await dispatch({ type: 'user/setDefaultAddress', payload: { id } });
    await load();
  };
  const remove = (id: Id) => dispatch({ type: 'user/deleteAddress', payload: { id } });
  return { addresses: isKnown ? sorted : undefined, load, makeDefault, remove };
}

import type { Id } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/domain/address';
import { sortDefaultFirst } from 'app/domain/sortDefaultFirst';
import { useMemo, useState } from 'react';
import { type AddressPurpose, getAddressFilter } from '../getAddressFilter';

/** Returns the user's addresses, and functions to load them, delete one or set the default. */
export function useAddressBook(purpose: AddressPurpose) {
  const dispatch = useDispatch();
  const queryParams = useMemo(() => getAddressFilter(purpose), [purpose]);
  const addressList = useAppState(({ user }) => user.addressList);
  const sorted = useMemo(() => sortDefaultFirst(addressList), [addressList]);
  // The Redux store may contain addresses that the partner shop doesn't deliver to, so wait for the filtered list.
  const [isLoaded, setLoaded] = useState(!queryParams.filterShopId);

  const load = async (): Promise<ReceiverInfo[]> => {
    const loaded = await dispatch({ type: 'user/getReceiverInfo', payload: { queryParams } });
    setLoaded(true);
    return loaded;
  };
  const makeDefault = async (id: Id) => {
    await dispatch({ type: 'user/setDefaultAddress', payload: { id } });
    await load();
  };
  const remove = (id: Id) => dispatch({ type: 'user/deleteAddress', payload: { id } });
  return { addresses: isLoaded ? sorted : undefined, load, makeDefault, remove };
}

import { eventBus } from 'app/core/eventBus';
import { type Id, sameId } from 'app/core/id';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { useStore } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/domain/address';
import { useEffect, useRef, useState } from 'react';
import type { AddressPurpose } from '../getAddressFilter';

interface SelectedAddressOptions {
  forSelect?: AddressPurpose;
  addressId?: Id;
}

/**
 * Returns the selected address: at first the order's own, otherwise the default one. If the address is for an order,
 * selecting one applies it immediately and goes back.
 */
export function useSelectedAddress(
  { forSelect, addressId }: SelectedAddressOptions,
  addresses: readonly ReceiverInfo[] = [],
) {
  const { dispatch, getState } = useStore();
  const { goBack } = useNavigation();
  const [selected, setSelected] = useState(addressId);
  const isForOrder = forSelect === 'PreOrder';

  const choose = (id: Id) => {
    setSelected(id);
    if (!isForOrder) return;
    dispatch({ type: 'preorder/setItemGift', payload: { itemGiftMap: {} } });
    dispatch({ type: 'preorder/refreshOrderByAddress', payload: { receiverInfoId: id } });
    goBack();
  };

  const isCovered = useIsCovered();
  const chooseAdded = useRef<(id: Id) => void>(undefined);
  chooseAdded.current = (id) => {
    // If the user has opened the form for another address in the meantime, going back to the order would close it.
    if (isCovered) return;
    // `addresses` is empty until the screen's own request succeeds, but the Redux store already has the new address.
    if (getState().user.addressList.some((address) => sameId(address.id, id))) choose(id);
  };
  useEffect(() => {
    if (!isForOrder) return undefined;
    return eventBus.register('ADDRESS_ADDED_BACK', {
      callback: (id) => chooseAdded.current?.(id),
      once: false,
    });
  }, [isForOrder]);

  return {
    selectedId: selected ?? addresses.find(({ isDefault }) => isDefault)?.id,
    choose,
    /** Call this after the selected address was deleted. */
    clearSelection: () => setSelected(undefined),
  };
}

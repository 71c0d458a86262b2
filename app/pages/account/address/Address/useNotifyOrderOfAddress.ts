import { type Id, sameId } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useStore } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/domain/address';
import { useRef } from 'react';

interface OrderAddressOptions {
  addressId?: Id;
  callBack?: () => void;
  addresses?: readonly ReceiverInfo[];
  choose: (id: Id) => void;
}

/**
 * Updates the order when the user leaves the address book after changing the order's address. An edited address is
 * applied again, because the price may depend on it; for a deleted one, `callBack` is called.
 */
export function useNotifyOrderOfAddress({
  addressId,
  callBack,
  addresses = [],
  choose,
}: OrderAddressOptions) {
  const { goBack } = useNavigation();
  const { getState } = useStore();
  const previous = useRef<ReceiverInfo>(undefined);
  const leave = () => {
    const orderAddress = addresses.find(({ id }) => sameId(id, addressId));
    if (orderAddress && previous.current && orderAddress.updatedAt !== previous.current.updatedAt)
      return choose(orderAddress.id);
    if (!orderAddress && previous.current) callBack?.();
    return goBack();
  };
  return {
    /** Call this before an address is edited or deleted. */
    rememberBeforeChange(address: ReceiverInfo) {
      if (sameId(address.id, addressId)) previous.current ??= address;
    },
    leave,
    /**
     * Selecting an address resets the order's gifts, delivery and points, so selecting the current one just goes back.
     */
    select: (id: Id) => (sameId(id, getState().preorder.receiverInfo.id) ? leave() : choose(id)),
  };
}

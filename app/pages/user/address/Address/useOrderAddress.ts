import { type Id, sameId } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useStore } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/records/address';
import { useRef } from 'react';

interface OrderAddress {
  addressId?: Id;
  callBack?: () => void;
  addresses?: readonly ReceiverInfo[];
  choose: (id: Id) => void;
}

/** An order hears of what has become of its address in the book: it may cost something else there, or be gone. */
export function useOrderAddress({ addressId, callBack, addresses = [], choose }: OrderAddress) {
  const { goBack } = useNavigation();
  const { getState } = useStore();
  const before = useRef<ReceiverInfo>(undefined);
  const leave = () => {
    const own = addresses.find(({ id }) => sameId(id, addressId));
    if (own && before.current && own.updatedAt !== before.current.updatedAt) return choose(own.id);
    if (!own && before.current) callBack?.();
    return goBack();
  };
  return {
    /** Called before an address is edited or deleted. */
    remember(address: ReceiverInfo) {
      if (sameId(address.id, addressId)) before.current ??= address;
    },
    leave,
    /** Choosing an address resets the order's gifts, delivery and points, so choosing the current one just goes back. */
    select: (id: Id) => (sameId(id, getState().preorder.receiverInfo.id) ? leave() : choose(id)),
  };
}

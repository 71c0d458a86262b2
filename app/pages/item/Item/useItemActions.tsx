import { Toast } from 'app/components/overlay/Toast';
import { Popup } from 'app/components/sheet/Popup';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { isLoaded } from 'app/models/item/entry';
import { createContext, useContext } from 'react';
import type { OpenReminder } from '../reminders/reminder';
import type { SkuSelectorOptions } from '../skuSelector/SkuSelector';
import { useItem } from './ItemContext';
import { GroupBuySheet } from './purchase/GroupBuySheet';
import { ItemSkuSheet, type SkuConfirmTarget } from './purchase/ItemSkuSheet';

/** The sheets that any section of the item screen can open. */
export interface ItemScreenActions {
  popSkuSelector: (skuConfirm?: SkuConfirmTarget, options?: SkuSelectorOptions) => void;
  /** Opens the sheet for buying the item in a bundle. */
  jumpGroupBuy: () => void;
  toggleNotice: OpenReminder;
}

export const ItemActionsContext = createContext<ItemScreenActions | undefined>(undefined);

export function useItemActions(): ItemScreenActions {
  const actions = useContext(ItemActionsContext);
  if (!actions) throw new Error('useItemActions must be called inside the item screen');
  return actions;
}

const SELLER_CANNOT_BUY = 'O2O线上店商家账号不可下单';

/** Creates the value of `ItemActionsContext`. It never changes, so that its consumers don't render again. */
export function useCreateItemActions(itemId: Id, toggleNotice: OpenReminder): ItemScreenActions {
  const mayNotBuy = useAppState(({ system, user }) => system.o2oLimit && !!user.loginInfo.extra?.o2oShopId);
  const hasFailed = useItem((entry) => !isLoaded(entry) && entry.getItemError);
  const actions = useStableCallbacks({
    toggleNotice,
    popSkuSelector(skuConfirm?: SkuConfirmTarget, options?: SkuSelectorOptions) {
      if (mayNotBuy) return Toast.info(SELLER_CANNOT_BUY, 1);
      if (hasFailed) return Toast.info(NETWORK_ERROR_MESSAGE);
      const close = Popup.show(
        <ItemSkuSheet
          {...options}
          itemId={itemId}
          skuConfirm={skuConfirm}
          openReminder={actions.toggleNotice}
          close={() => close()}
        />,
      );
    },
    jumpGroupBuy() {
      if (mayNotBuy) return Toast.info(SELLER_CANNOT_BUY, 1);
      Popup.show(<GroupBuySheet itemId={itemId} openReminder={actions.toggleNotice} />);
    },
  });
  return actions;
}

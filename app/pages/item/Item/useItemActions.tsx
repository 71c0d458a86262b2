import { Popup } from 'app/components/kit/Popup';
import { Toast } from 'app/components/kit/Toast';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { isLoaded } from 'app/models/item/entry';
import { createContext, useContext } from 'react';
import type { SkuSelectorOptions } from '../buy/SkuSelector';
import type { OpenReminder } from '../reminders/reminder';
import { GroupBuySheet } from './GroupBuySheet';
import { useItem } from './ItemContext';
import { type Confirm, ItemSkuSheet } from './ItemSkuSheet';

/** What the parts of the item screen can open. */
export interface ItemActions {
  popSkuSelector: (skuConfirm?: Confirm, options?: SkuSelectorOptions) => void;
  /** Chooses the main goods of a combination. */
  jumpGroupBuy: () => void;
  toggleNotice: OpenReminder;
}

export const ItemActionsContext = createContext<ItemActions | undefined>(undefined);

export function useItemActions(): ItemActions {
  const actions = useContext(ItemActionsContext);
  if (!actions) throw new Error('useItemActions needs the item screen around it');
  return actions;
}

const MAY_NOT_BUY = 'O2O线上店商家账号不可下单';

/** The same object for as long as the screen stands. */
export function useCreateItemActions(itemId: Id, toggleNotice: OpenReminder): ItemActions {
  const mayNotBuy = useAppState(({ system, user }) => system.o2oLimit && !!user.loginInfo.extra?.o2oShopId);
  const hasFailed = useItem((entry) => !isLoaded(entry) && entry.getItemError);
  const actions = useStableCallbacks({
    toggleNotice,
    popSkuSelector(skuConfirm?: Confirm, options?: SkuSelectorOptions) {
      if (mayNotBuy) return Toast.info(MAY_NOT_BUY, 1);
      if (hasFailed) return Toast.info(NETWORK_TEXT);
      const close = Popup.show(
        <ItemSkuSheet
          {...options}
          itemId={itemId}
          skuConfirm={skuConfirm}
          remind={actions.toggleNotice}
          close={() => close()}
        />,
      );
    },
    jumpGroupBuy() {
      if (mayNotBuy) return Toast.info(MAY_NOT_BUY, 1);
      Popup.show(<GroupBuySheet itemId={itemId} remind={actions.toggleNotice} />);
    },
  });
  return actions;
}

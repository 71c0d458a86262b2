import { Popup } from 'app/components/kit/Popup';
import { Toast } from 'app/components/kit/Toast';
import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import { createContext, useContext, useMemo, useRef } from 'react';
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
  const hasFailed = useItem((entry) => entry.regionId === undefined && entry.getItemError);
  const given = { mayNotBuy, hasFailed, toggleNotice };
  const newest = useRef(given);
  newest.current = given;

  return useMemo(() => {
    const remind: OpenReminder = (kind, price) => newest.current.toggleNotice(kind, price);

    return {
      toggleNotice: remind,
      popSkuSelector(skuConfirm, options) {
        if (newest.current.mayNotBuy) return Toast.info(MAY_NOT_BUY, 1);
        if (newest.current.hasFailed) return Toast.info('当前网络异常，请稍后重试');
        const close = Popup.show(
          <ItemSkuSheet
            {...options}
            itemId={itemId}
            skuConfirm={skuConfirm}
            remind={remind}
            close={() => close()}
          />,
        );
      },
      jumpGroupBuy() {
        if (newest.current.mayNotBuy) return Toast.info(MAY_NOT_BUY, 1);
        Popup.show(<GroupBuySheet itemId={itemId} remind={remind} />);
      },
    };
  }, [itemId]);
}

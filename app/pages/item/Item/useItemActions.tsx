import { Toast } from 'app/components/kit/Toast';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import { popupSheet } from 'app/components/sheet/popupSheet';
import type { Id } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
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
  popReceiveAddress: () => void;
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
  const dispatch = useDispatch();
  const address = useAppState(({ shop }) => shop.address);
  const mayNotBuy = useAppState(({ system, user }) => system.o2oLimit && !!user.loginInfo.extra?.o2oShopId);
  const hasFailed = useItem((entry) => entry.regionId === undefined && entry.getItemError);
  const given = { address, mayNotBuy, hasFailed, toggleNotice };
  const newest = useRef(given);
  newest.current = given;

  return useMemo(() => {
    const remind: OpenReminder = (kind, price) => newest.current.toggleNotice(kind, price);

    const onItemChange = (names: string[], ids: Id[]) => {
      const regionId = ids.at(-1);
      if (regionId === undefined || names.length === 0) return;
      dispatch({ type: 'item/getItemInfo', payload: { itemId, regionId } });
      dispatch({ type: 'shop/setRegionId', payload: { regionId } });
      const levels = names.map((name, index) => ({ id: Number(ids[index]), name }));
      dispatch({ type: 'shop/setAddress', payload: { address: levels } });
    };

    return {
      toggleNotice: remind,
      popSkuSelector(skuConfirm, options) {
        if (newest.current.mayNotBuy) return Toast.info(MAY_NOT_BUY, 1);
        if (newest.current.hasFailed) return Toast.info('当前网络异常，请稍后重试');
        popupSheet.show(
          <ItemSkuSheet {...options} itemId={itemId} skuConfirm={skuConfirm} remind={remind} />,
        );
      },
      jumpGroupBuy() {
        if (newest.current.mayNotBuy) return Toast.info(MAY_NOT_BUY, 1);
        popupSheet.show(<GroupBuySheet itemId={itemId} remind={remind} />);
      },
      popReceiveAddress: () =>
        popupSheet.show(
          <AddressPopup
            cityNames={newest.current.address.map(({ name }) => name)}
            cityIds={newest.current.address.map(({ id }) => id)}
            currentLevel={Math.max(0, newest.current.address.length - 1)}
            returnCityInfo={onItemChange}
          />,
        ),
    };
  }, [itemId, dispatch]);
}

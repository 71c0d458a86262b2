import { showLoginPopup } from 'app/components/account/showLoginPopup';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreloadedItem } from 'app/models/item/entry';
import type { SharedLink } from 'app/models/user/account';
import { useEffect, useLayoutEffect } from 'react';
import { ItemIdContext, useItem } from './ItemContext';
import { ItemPage } from './ItemPage';
import { ItemUnavailable } from './ItemUnavailable';
import { ItemActionsContext, useCreateItemActions } from './useItemActions';
import { useReloadItem } from './useReloadItem';
import { useReminder } from './useReminder';

export interface Params extends SharedLink {
  itemId: Id;
  /** Returns what the previous screen knows about the item. It is shown until the item has loaded. */
  callback?: () => PreloadedItem;
}

const NOT_FOR_MERCHANTS =
  '根据该商品操作规范，商家及其推荐用户账号暂不可购买，常规零售用户账号可正常购买，感谢您的理解';
const NEEDS_LOGIN = '用户未登录';

export default function Item({ params, routeKey }: ScreenProps<Params>) {
  const { itemId, callback } = params;
  const dispatch = useDispatch();
  const isOpen = useAppState(({ item }) => item.itemStack.some(({ key }) => key === routeKey));

  // biome-ignore lint/correctness/useExhaustiveDependencies: open the item once, with the data that was known then
  useLayoutEffect(() => {
    const payload = { itemId, key: routeKey, preloaded: callback?.() };
    void dispatch({ type: 'item/initItem', payload }).catch(() => {});
    return () => void dispatch({ type: 'item/unMountItem', payload: { key: routeKey } });
  }, [dispatch, itemId, routeKey]);

  if (!isOpen) return null;
  return (
    <ItemIdContext.Provider value={itemId}>
      <ItemOrFailure params={params} />
    </ItemIdContext.Provider>
  );
}

function ItemOrFailure({ params }: { params: Params }) {
  const navigation = useNavigation();
  const reload = useReloadItem();
  const { toggleNotice, dialog } = useReminder(params);
  const actions = useCreateItemActions(params.itemId, toggleNotice);
  const warning = useItem((entry) => entry.item.warning);
  const message = useItem((entry) => (entry.getItemError ? entry.getItemMsg : undefined));

  // biome-ignore lint/correctness/useExhaustiveDependencies: show the login form once per error
  useEffect(() => {
    if (message === NEEDS_LOGIN)
      showLoginPopup({ navigation, routeName: 'Item', params, successCallBack: reload });
  }, [message]);

  if (warning) return <ItemUnavailable message={NOT_FOR_MERCHANTS} />;
  if (message) return <ItemUnavailable message={message} onRetry={reload} />;
  return (
    <ItemActionsContext.Provider value={actions}>
      <ItemPage sharedLink={params} />
      {dialog}
    </ItemActionsContext.Provider>
  );
}

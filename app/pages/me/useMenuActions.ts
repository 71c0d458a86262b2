import { openChat } from 'app/components/chat/openChat';
import { callUs } from 'app/components/links/callPhone';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { needsLogin } from 'app/core/navigation/pageRegistry';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useDispatch, useStore } from 'app/core/store/hooks';
import type { RouteName } from 'app/pages/index';
import { checkLoginGate } from 'app/shell/navigation/loginGate';
import type { MenuActions } from './menu';
import { useOpenShopInfo } from './useOpenShopInfo';
import { useWalletActions } from './wallet/useWalletActions';

/** Returns the actions of the menu entries. They all need a login: guests log in first, then the screen opens. */
export function useMenuActions(): MenuActions {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { getState } = useStore();
  const getIsFocused = useGetIsFocused();
  const openShopInfo = useOpenShopInfo();
  const { openPayPassword } = useWalletActions();

  const isMember = async (routeName: RouteName = 'Me', params: object = {}) =>
    (await dispatch({ type: 'user/checkLogin' })) ||
    checkLoginGate(dispatch, { routeName, params }, getIsFocused);

  return {
    // If the user is known to be logged in, navigate immediately. The navigation then ignores the second tap of a
    // double tap.
    navigate: async (routeName, ...params) =>
      (getState().user.isLogin || needsLogin(routeName) || (await isMember(routeName, ...params))) &&
      navigation.navigate(routeName, ...params),
    openShopInfo: () => openShopInfo?.(),
    openPayPassword: async () => (await isMember()) && openPayPassword(),
    openChat: async () => (await isMember()) && openChat({}, navigation, getIsFocused),
    async callUs() {
      if (!(await isMember())) return;
      const { user, shop } = getState();
      await callUs({ loginInfo: user.loginInfo, shopInfo: shop.shopInfo });
    },
  };
}

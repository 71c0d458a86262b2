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

/** Where the menu leads. All of it is for members: a guest logs in first, and then gets there. */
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
    // Whoever is known to be a member goes at once: of two quick taps the road then drops the second.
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

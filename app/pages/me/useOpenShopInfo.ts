import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';

/** Returns a function that opens the data of the user's partner shop; undefined if they don't own one. */
export function useOpenShopInfo() {
  const { navigate } = useNavigation();
  const shopId = Number(useAppState(({ user }) => user.loginInfo.extra?.o2oShopId));
  return shopId ? () => navigate('O2OShopInfo', { shopId }) : undefined;
}

import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';

/** Opens what the mall knows of the person's partner shop; nothing for who owns none. */
export function useOpenShopInfo() {
  const { navigate } = useNavigation();
  const shopId = Number(useAppState(({ user }) => user.loginInfo.extra?.o2oShopId));
  return shopId ? () => navigate('O2OShopInfo', { shopId }) : undefined;
}

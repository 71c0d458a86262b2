import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { PayeeType } from 'app/domain/merchant';
import { getConfirmCodePageTitle } from '../O2OShopConfirmCode/getConfirmCodePageTitle';

/** Leads to where the owner shows the account to be theirs. */
export function useOpenAccountVerification() {
  const { navigate } = useNavigation();
  return (type: PayeeType) => navigate('O2OShopConfirmCode', { title: getConfirmCodePageTitle(type), type });
}

import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { PayeeType } from 'app/domain/merchant';
import { getConfirmCodePageTitle } from '../O2OShopConfirmCode/getConfirmCodePageTitle';

/** Returns a function that opens the verification of a bank account. */
export function useOpenAccountVerification() {
  const { navigate } = useNavigation();
  return (type: PayeeType) => navigate('O2OShopConfirmCode', { title: getConfirmCodePageTitle(type), type });
}

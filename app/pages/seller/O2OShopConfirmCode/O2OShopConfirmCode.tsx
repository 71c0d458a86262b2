import { Screen } from 'app/components/screen/Screen';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { PayeeType } from 'app/domain/merchant';
import { AmountVerification } from './AmountVerification';
import { CodeVerification } from './CodeVerification';
import { getConfirmCodePageTitle } from './getConfirmCodePageTitle';
import { useAccountVerification } from './useAccountVerification';

export interface Params {
  /** Whose account it is: a company shows it by an amount, a person by a code. */
  type: PayeeType | `${PayeeType}`;
  title?: string;
  /** A card is added to a wallet; otherwise a shop gets its account. */
  fromPage?: 'BankCardEdit';
}

/** The owner of a bank account shows the payment platform that it is theirs. */
export default function O2OShopConfirmCode({ params: { type, title, fromPage } }: ScreenProps<Params>) {
  const proof = useAccountVerification(fromPage === 'BankCardEdit');
  const Form = Number(type) === PayeeType.company ? AmountVerification : CodeVerification;
  return (
    <Screen headerTitle={title || getConfirmCodePageTitle(type)}>
      <Form {...proof} />
    </Screen>
  );
}

import { Screen } from 'app/components/screen/Screen';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { PayeeType } from 'app/domain/merchant';
import { AmountVerification } from './AmountVerification';
import { CodeVerification } from './CodeVerification';
import { getConfirmCodePageTitle } from './getConfirmCodePageTitle';
import { useAccountVerification } from './useAccountVerification';

export interface Params {
  /** The owner of the account: a company verifies it with an amount, a person with an SMS code. */
  type: PayeeType | `${PayeeType}`;
  title?: string;
  /** Set if the user adds a card to their wallet. If omitted, the account of a shop is verified. */
  fromPage?: 'BankCardEdit';
}

/** Verifies for the payment platform that a bank account belongs to the user. */
export default function O2OShopConfirmCode({ params: { type, title, fromPage } }: ScreenProps<Params>) {
  const verification = useAccountVerification(fromPage === 'BankCardEdit');
  const Form = Number(type) === PayeeType.company ? AmountVerification : CodeVerification;
  return (
    <Screen headerTitle={title || getConfirmCodePageTitle(type)}>
      <Form {...verification} />
    </Screen>
  );
}

import { useAccountLoadState } from 'app/components/account/useAccountLoadState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { ScrollView } from 'react-native';
import { SetupRequired } from '../SetupRequired';
import { CompanyAccountForm } from './CompanyAccountForm';
import { PersonalCardForm } from './PersonalCardForm';

/** The user's verified identity. If it is missing, the screen loads it. */
export interface Params {
  userName?: string;
  credentialNumber?: string;
  phoneNumber?: string;
}

/** Loads the user's verified identity, because links that open the screen don't contain it. */
function VerifiedPersonalCard() {
  const { navigate } = useNavigation();
  const request = useActionRequest({ type: 'auth/getRealNameAuthState' });
  return (
    <AsyncContent
      {...request}
      data={request.data?.quorvelWalletAccountIndividual}
      empty={
        <SetupRequired
          text="请先实名认证再绑卡！"
          title="去认证"
          onPress={() => navigate('AuthReal')}
          refetch={request.refetch}
        />
      }
    >
      {(owner) => <PersonalCardForm {...owner} />}
    </AsyncContent>
  );
}

/** Form for adding the bank account that withdrawals are paid to. */
export default function BankCardEdit({ params }: ScreenProps<Params>) {
  const account = useAccountLoadState();
  const isAccountLoaded = useAppState(({ user }) => user.isBuildState);
  const isCompany = useAppState(({ user }) => user.isO2OShop && !user.isRetailer);
  return (
    <Screen headerTitle="添加银行卡">
      <ScrollView keyboardShouldPersistTaps="handled">
        <AsyncContent {...account} data={isAccountLoaded || undefined}>
          {() => {
            if (isCompany) return <CompanyAccountForm />;
            return params.credentialNumber ? <PersonalCardForm {...params} /> : <VerifiedPersonalCard />;
          }}
        </AsyncContent>
      </ScrollView>
    </Screen>
  );
}

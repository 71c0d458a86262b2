import { AsyncContent } from 'app/components/AsyncContent';
import { useAccount } from 'app/components/account/useAccount';
import { Screen } from 'app/components/Screen';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState } from 'app/core/store/hooks';
import { ScrollView } from 'react-native';
import { SetupRequired } from '../SetupRequired';
import { CompanyAccount } from './CompanyAccount';
import { PersonalCard } from './PersonalCard';

/** Who the wallet's owner has shown to be. */
export interface Params {
  userName?: string;
  credentialNumber?: string;
  phoneNumber?: string;
}

/** Asks who the owner has shown to be, where a link has opened the screen. */
function OwnersCard() {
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
          askAgain={request.refetch}
        />
      }
    >
      {(owner) => <PersonalCard {...owner} />}
    </AsyncContent>
  );
}

/** Adds the account that a wallet pays to. */
export default function BankCardEdit({ params }: ScreenProps<Params>) {
  const account = useAccount();
  const isKnown = useAppState(({ user }) => user.isBuildState);
  const isCompany = useAppState(({ user }) => user.isO2OShop && !user.isRetailer);
  return (
    <Screen headerTitle="添加银行卡">
      <ScrollView keyboardShouldPersistTaps="handled">
        <AsyncContent {...account} data={isKnown || undefined}>
          {() => {
            if (isCompany) return <CompanyAccount />;
            return params.credentialNumber ? <PersonalCard {...params} /> : <OwnersCard />;
          }}
        </AsyncContent>
      </ScrollView>
    </Screen>
  );
}

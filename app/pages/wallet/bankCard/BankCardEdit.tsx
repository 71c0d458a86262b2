import { Answered } from 'app/components/Answered';
import { useAccount } from 'app/components/account/useAccount';
import { Screen } from 'app/components/Screen';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useAsked } from 'app/core/store/hooks';
import { ScrollView } from 'react-native';
import { FirstStep } from '../FirstStep';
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
  const question = useAsked({ type: 'auth/getRealNameAuthState' });
  return (
    <Answered
      {...question}
      answer={question.answer?.quorvelWalletAccountIndividual}
      empty={
        <FirstStep
          text="请先实名认证再绑卡！"
          title="去认证"
          onPress={() => navigate('AuthReal')}
          askAgain={question.askAgain}
        />
      }
    >
      {(owner) => <PersonalCard {...owner} />}
    </Answered>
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
        <Answered {...account} answer={isKnown || undefined}>
          {() => {
            if (isCompany) return <CompanyAccount />;
            return params.credentialNumber ? <PersonalCard {...params} /> : <OwnersCard />;
          }}
        </Answered>
      </ScrollView>
    </Screen>
  );
}

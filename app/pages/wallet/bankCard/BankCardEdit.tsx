import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { ScrollView, View } from 'react-native';
import { walletStyles } from '../walletStyles';
import { CompanyAccount } from './CompanyAccount';
import { PersonalCard } from './PersonalCard';

/** Who the wallet's owner has shown to be. */
export interface Params {
  userName?: string;
  credentialNumber?: string;
  phoneNumber?: string;
}

/** Adds the account that a wallet pays to. */
export default function BankCardEdit({ params }: ScreenProps<Params>) {
  const account = useLoad({ type: 'user/getUserLevel' });
  const isKnown = useAppState(({ user }) => user.isBuildState);
  const isCompany = useAppState(({ user }) => user.isO2OShop && !user.isRetailer);
  return (
    <View style={walletStyles.screen}>
      <Header headerTitle="添加银行卡" />
      <ScrollView keyboardShouldPersistTaps="handled">
        <Answered {...account} answer={isKnown || undefined}>
          {() => (isCompany ? <CompanyAccount /> : <PersonalCard {...params} />)}
        </Answered>
      </ScrollView>
    </View>
  );
}

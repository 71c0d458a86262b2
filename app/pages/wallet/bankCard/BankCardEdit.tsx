import { Header } from 'app/components/Header';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState } from 'app/core/store/hooks';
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
  const isKnown = useAppState(({ user }) => user.isBuildState);
  const isCompany = useAppState(({ user }) => user.isO2OShop && !user.isRetailer);
  return (
    <View style={walletStyles.screen}>
      <Header headerTitle="添加银行卡" />
      <ScrollView keyboardShouldPersistTaps="handled">
        {isKnown && (isCompany ? <CompanyAccount /> : <PersonalCard {...params} />)}
      </ScrollView>
    </View>
  );
}

import { AccountFormLayout } from 'app/components/account/AccountFormLayout';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useState } from 'react';
import { View } from 'react-native';
import { useRequireAgreement } from '../register/useRequireAgreement';
import { CompanyForm } from './CompanyForm';
import { emailAccountType, mobileAccountType } from './companyAccounts';

const accountTypes = [mobileAccountType, emailAccountType];

/** Registers an account that belongs to a company, with a mobile number or an email address. */
export default function CompanyRegister({ navigation }: ScreenProps) {
  const [accountType, setAccountType] = useState(mobileAccountType);
  const isAgreed = useRequireAgreement(navigation.goBack);
  const openNextScreen = (activityUrl?: string) =>
    accountType === mobileAccountType
      ? jumpToLink(activityUrl || '/index', navigation)
      : navigation.navigate('OldBindMobile', { activityUrl: activityUrl || '/home' });
  return (
    <AccountFormLayout>
      <View style={[styles.tabs, accountFormStyles.titleWrap]} accessibilityRole="tablist">
        {accountTypes.map((one, index) => (
          <View key={one.title} style={styles.tab}>
            {index > 0 && <Text style={styles.line}>|</Text>}
            <TouchableOpacity
              hitSlop={space.md}
              accessibilityRole="tab"
              aria-selected={one === accountType}
              onPress={() => setAccountType(one)}
            >
              <Text allowFontScaling={false} style={[styles.title, one === accountType && styles.selected]}>
                {one.title}
              </Text>
            </TouchableOpacity>
          </View>
        ))}
      </View>
      <CompanyForm
        key={accountType.title}
        accountType={accountType}
        canSubmit={isAgreed}
        onRegistered={openNextScreen}
      />
    </AccountFormLayout>
  );
}

const styles = createStyles({
  tabs: { flexDirection: 'row' },
  tab: { flexDirection: 'row', alignItems: 'center' },
  line: { marginHorizontal: space.md, color: colors.inkOff },
  title: { fontSize: 16, fontWeight: '400', color: colors.inkOff },
  selected: { color: colors.ink },
});

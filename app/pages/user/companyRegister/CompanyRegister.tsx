import { AccountPage } from 'app/components/account/AccountPage';
import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useState } from 'react';
import { View } from 'react-native';
import { useRegisterConsent } from '../register/useRegisterConsent';
import { CompanyForm } from './CompanyForm';
import { byEmail, byMobile } from './companyAccounts';

const ways = [byMobile, byEmail];

/** Makes an account that belongs to a company, known by its number or its e-mail address. */
export default function CompanyRegister({ navigation }: ScreenProps) {
  const [way, setWay] = useState(byMobile);
  const isAgreed = useRegisterConsent(navigation.goBack);
  const goOn = (activityUrl?: string) =>
    way === byMobile
      ? jumpToLink(activityUrl || '/index', navigation)
      : navigation.navigate('OldBindMobile', { activityUrl: activityUrl || '/home' });
  return (
    <AccountPage>
      <View style={[styles.tabs, accountFormStyles.titleWrap]}>
        {ways.map((one, index) => (
          <View key={one.title} style={styles.tab}>
            {index > 0 && <Text style={styles.line}>|</Text>}
            <TouchableOpacity
              accessibilityRole="tab"
              accessibilityState={{ selected: one === way }}
              onPress={() => setWay(one)}
            >
              <Text allowFontScaling={false} style={[styles.title, one === way && styles.chosen]}>
                {one.title}
              </Text>
            </TouchableOpacity>
          </View>
        ))}
      </View>
      <CompanyForm key={way.title} way={way} canSend={isAgreed} onRegistered={goOn} />
    </AccountPage>
  );
}

const styles = createStyles({
  tabs: { flexDirection: 'row' },
  tab: { flexDirection: 'row', alignItems: 'center' },
  line: { marginHorizontal: space.md, color: colors.inkOff },
  title: { fontSize: 16, fontWeight: '400', color: colors.inkOff },
  chosen: { color: colors.ink },
});

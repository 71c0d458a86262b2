import { Header } from 'app/components/Header';
import { ListItem } from 'app/components/kit/ListItem';
import type { ScreenProps } from 'app/core/navigation/page';
import { View } from 'react-native';
import { walletStyles } from '../walletStyles';

/** What can be done about a payment password. */
export default function AuthPassword({ navigation }: ScreenProps) {
  return (
    <View style={walletStyles.screen}>
      <Header headerTitle="支付密码" />
      <ListItem arrow onClick={() => navigation.navigate('AuthPasswordReset')}>
        修改支付密码
      </ListItem>
      <ListItem arrow disableBottomBorder onClick={() => navigation.navigate('AuthPasswordRetrieve')}>
        找回支付密码
      </ListItem>
    </View>
  );
}

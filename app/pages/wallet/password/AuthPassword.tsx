import { ListItem } from 'app/components/kit/ListItem';
import { Screen } from 'app/components/screen/Screen';
import type { ScreenProps } from 'app/core/navigation/definePage';

/** Lets users change their payment password, or reset it if they have forgotten it. */
export default function AuthPassword({ navigation }: ScreenProps) {
  return (
    <Screen headerTitle="支付密码">
      <ListItem arrow onClick={() => navigation.navigate('AuthPasswordReset')}>
        修改支付密码
      </ListItem>
      <ListItem arrow disableBottomBorder onClick={() => navigation.navigate('AuthPasswordRetrieve')}>
        找回支付密码
      </ListItem>
    </Screen>
  );
}

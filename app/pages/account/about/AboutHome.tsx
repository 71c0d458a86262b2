import { Image } from 'app/components/kit/Image';
import { SettingRow } from 'app/components/kit/SettingRow';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { currentVersion } from 'app/core/device/version';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { images } from 'app/images/index';
import { ScrollView } from 'react-native';

/**
 * Shows the app's version, which can be tapped to check for an update, and links to the company profile and legal
 * texts.
 */
export default function AboutHome({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const checkForUpdate = () => dispatch({ type: 'system/checkUpdate', payload: { manual: true } });
  return (
    <Screen headerTitle="关于我们">
      <ScrollView>
        <Image source={images.logo} isNoDefault style={styles.logo} />
        <TouchableOpacity style={styles.version} hitSlop={space.md} onPress={checkForUpdate}>
          <Text style={font.body}>{['曜岑商城', currentVersion].filter(Boolean).join(' ')}</Text>
        </TouchableOpacity>
        <SettingRow title="关于曜岑" onPress={() => navigation.navigate('AboutUs')} />
        <SettingRow title="注册协议" onPress={() => navigation.navigate('RegisterRule')} />
        <SettingRow title="隐私政策" onPress={() => navigation.navigate('LegalPrivacy')} />
        <SettingRow title="法律声明" onPress={() => navigation.navigate('Law')} />
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  logo: { alignSelf: 'center', width: 80, height: 80, marginVertical: space.lg },
  version: { alignSelf: 'center', marginBottom: space.lg },
});

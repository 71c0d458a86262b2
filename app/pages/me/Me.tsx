import { SettingRow } from 'app/components/SettingRow';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OrdersSection } from './OrdersSection';
import { UserHeaderBaseInfo } from './UserHeaderBaseInfo';
import { UserHeaderNavbar } from './UserHeaderNavbar';

/** The user's own tab. */
export default function Me({ navigation }: ScreenProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <View style={[styles.header, { paddingTop: top }]}>
        <UserHeaderNavbar />
        <UserHeaderBaseInfo />
      </View>
      <OrdersSection />
      <SettingRow title="收货地址" onPress={() => navigation.navigate('Address')} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  header: { marginBottom: space.sm, backgroundColor: colors.accent },
});

import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { DesignView } from 'design/DesignView';
import { View } from 'react-native';

/** What points are good for. */
export default function IntegralMall() {
  return (
    <View style={styles.screen}>
      <Header headerTitle="积分商城" />
      <DesignView path="/vip-club" useScrollView />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });

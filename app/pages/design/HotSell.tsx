import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { DesignView } from 'design/DesignView';
import { View } from 'react-native';

/** What sells best. */
export default function HotSell() {
  return (
    <View style={styles.screen}>
      <Header headerTitle="热销榜" />
      <DesignView path="/hotSellContent" useScrollView />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });

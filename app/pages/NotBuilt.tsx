import { Header } from 'app/components/Header';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';

/** Stands in for every screen that isn't built yet. */
export default function NotBuilt() {
  return (
    <View style={styles.screen}>
      <Header headerTitle="曜岑商城" />
      <View style={styles.body}>
        <Text style={styles.text}>即将上线，敬请期待</Text>
      </View>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: colors.inkSoft },
});

import { Text } from 'app/components/kit/Text';
import { openUrl } from 'app/components/links/openUrl';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { settings } from 'app/core/settings';
import { View } from 'react-native';

/** Shown in browsers for orders that can only be paid in the app. */
export const PayInAppNotice = () => (
  <View style={styles.box}>
    <Text numberOfLines={0} style={font.aside}>
      此订单请在曜岑商城App中支付
    </Text>
    <Text style={font.link} onPress={() => void openUrl(settings.downloadPage)}>
      下载App
    </Text>
  </View>
);

const styles = createStyles({
  box: { alignItems: 'center', gap: space.md, padding: space.lg, backgroundColor: colors.white },
});

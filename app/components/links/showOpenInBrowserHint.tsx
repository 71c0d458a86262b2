import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useWindowDimensions } from 'react-native';

/** Tells the user to open another browser, because WeChat's browser can't save files. */
export function showOpenInBrowserHint() {
  const close = Popup.show(<WechatMask onPress={() => close()} />, { center: true });
}

/** Covers the whole page until the user taps it. The arrow points to WeChat's menu. */
function WechatMask({ onPress }: { onPress: () => void }) {
  const window = useWindowDimensions();
  return (
    <TouchableOpacity
      style={[styles.mask, { width: window.width, height: window.height }]}
      activeOpacity={1}
      onPress={onPress}
    >
      <Text style={styles.arrow}>↗</Text>
      <Text numberOfLines={0} style={styles.text}>
        请点击右上角，选择“在浏览器中打开”
      </Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  mask: { alignItems: 'flex-end', padding: space.xl, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  arrow: { fontSize: 48, lineHeight: 56, color: colors.white },
  text: { ...font.title, color: colors.white },
});

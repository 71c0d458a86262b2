import { Iconfont } from '../kit/Iconfont';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { colors } from '../style/theme';

/** Back button for custom headers, for example next to a search box. */
export const BackButton = ({ onPress }: { onPress: () => unknown }) => (
  <TouchableOpacity style={styles.button} hitSlop={8} onPress={onPress} accessibilityLabel="返回">
    <Iconfont type="ic-back" size={20} color={colors.ink} />
  </TouchableOpacity>
);

const styles = createStyles({
  button: { width: 36, height: 44, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
});

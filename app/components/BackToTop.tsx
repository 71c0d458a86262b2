import { Iconfont } from './kit/Iconfont';
import { TouchableOpacity } from './kit/TouchableOpacity';
import { createStyles } from './style/createStyles';
import { colors, space } from './style/theme';

interface BackToTopProps {
  visible: boolean;
  backToTop: () => unknown;
}

/** Takes a long page back to its top. */
export function BackToTop({ visible, backToTop }: BackToTopProps) {
  if (!visible) return null;
  return (
    <TouchableOpacity style={styles.button} onPress={backToTop} accessibilityLabel="回到顶部">
      <Iconfont type="huidaodingbujiantou" color={colors.inkSoft} />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  button: {
    position: 'absolute',
    right: space.md,
    bottom: space.md,
    zIndex: 99,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
  },
});

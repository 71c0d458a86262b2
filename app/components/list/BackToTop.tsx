import { Iconfont } from '../kit/Iconfont';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { colors, space } from '../style/theme';

const SIZE = 48;

/** Bottom padding for pages with this button, so that it never permanently covers the last line. */
export const BACK_TO_TOP_SPACE = SIZE + 2 * space.md;

interface BackToTopProps {
  visible: boolean;
  backToTop: () => unknown;
}

/** A round button that scrolls a long page back to its top. */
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
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
  },
});

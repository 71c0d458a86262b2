import { Iconfont } from '../kit/Iconfont';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { colors, space } from '../style/theme';

const SIZE = 48;

/** A page that ends so much under its last line has nothing that the button covers for good. */
export const BACK_TO_TOP_SPACE = SIZE + 2 * space.md;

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

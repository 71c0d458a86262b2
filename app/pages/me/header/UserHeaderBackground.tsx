/*
 * Draws a gradient over the top 67% of its parent. It is positioned absolutely, so it takes no
 * room in the layout and siblings rendered after it appear on top.
 */
import { LinearGradient } from 'app/components/kit/LinearGradient';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';

/** The colored background behind the top of a `UserPage`. */
export const UserHeaderBackground = () => (
  <LinearGradient colors={[colors.accentDark, colors.accent]} angle="180deg" style={styles.background} />
);

const styles = createStyles({
  background: { position: 'absolute', top: 0, left: 0, right: 0, height: '67%' },
});

import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';

/** What the wallet's forms have in common. */
export const walletStyles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  button: { marginVertical: space.xl, marginHorizontal: space.md },
});

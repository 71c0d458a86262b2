import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';

/** What the wallet's forms have in common. */
export const walletStyles = createStyles({
  button: { marginVertical: space.xl, marginHorizontal: space.md },
});

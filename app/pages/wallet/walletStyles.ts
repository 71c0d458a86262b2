import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';

/** Styles that the wallet's forms share. */
export const walletStyles = createStyles({
  button: { marginVertical: space.xl, marginHorizontal: space.md },
});

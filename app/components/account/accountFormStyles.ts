import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space, theme } from 'app/components/style/theme';

/** Styles that all account forms share. */
export const accountFormStyles = createStyles({
  titleWrap: { marginTop: space.md, marginBottom: space.lg },
  title: { ...font.headline },
  button: { height: 42, marginTop: space.lg, borderRadius: theme.radius_xs },
  /** Align the button with the right end of the input. */
  smsCode: { borderWidth: 0, paddingHorizontal: 0 },
  captcha: { marginRight: 0 },
});

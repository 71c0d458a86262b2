import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space, theme } from 'app/components/style/theme';

/** The looks that the account's forms share. */
export const accountFormStyles = createStyles({
  titleWrap: { marginTop: space.md, marginBottom: space.lg },
  title: { ...font.headline },
  button: { height: 42, marginTop: space.lg, borderRadius: theme.radius_xs },
  /** What stands at the end of an input ends where the input does. */
  smsCode: { borderWidth: 0, paddingHorizontal: 0 },
  captcha: { marginRight: 0 },
});

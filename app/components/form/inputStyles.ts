import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { space, theme } from 'app/components/style/theme';

/** The looks of a labelled row of a form, also for rows that aren't inputs. */
export const inputStyles = createStyles({
  inputWrap: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: space.md,
    ...getBorderStyle(),
  },
  inputWrapLast: { borderBottomWidth: 0 },
  required: { color: theme.red },
  inputLabel: { marginRight: 5, fontSize: 14, lineHeight: 44, color: theme.color_text_black },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingLeft: 6,
    paddingRight: 0,
    fontSize: 14,
    textAlign: 'right',
    color: theme.color_text_primary,
  },
  inputBox: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  static: { fontSize: 14, lineHeight: 44, color: theme.lightgray },
  errorText: { marginLeft: 70, fontSize: 14, textAlign: 'right', color: theme.brand_error },
});

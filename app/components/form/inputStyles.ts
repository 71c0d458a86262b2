import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';

/** The styles of form rows with a label. Use them in your own rows too, so that all look the same. */
export const inputStyles = createStyles({
  inputWrap: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: space.md,
    ...getBorderStyle(),
  },
  inputWrapLast: { borderBottomWidth: 0 },
  required: { color: colors.red },
  inputLabel: { ...font.body, marginRight: 5, lineHeight: 44 },
  input: {
    ...font.body,
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingLeft: 6,
    paddingRight: 0,
    textAlign: 'right',
  },
  /** Aligns the label with the first line of the text. */
  longWrap: { alignItems: 'flex-start' },
  long: { lineHeight: 20, paddingVertical: space.md },
  inputBox: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  static: { ...font.body, lineHeight: 20, paddingVertical: space.md, color: colors.inkSoft },
  errorText: { ...font.body, marginLeft: 70, textAlign: 'right', color: colors.red },
});

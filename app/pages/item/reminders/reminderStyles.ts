import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';

export const reminderStyles = createStyles({
  form: { gap: space.md, paddingHorizontal: space.sm },
  title: { ...font.headline, textAlign: 'center' },
  about: { ...font.note },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  label: { ...font.body, width: 60 },
  price: { ...font.price },
  box: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: theme.radius_sm,
  },
  masked: { flex: 1, height: '100%', justifyContent: 'center' },
  input: { flex: 1, minHeight: 34, paddingHorizontal: 0 },
  done: { alignItems: 'center', gap: space.md },
  link: { fontWeight: '400', color: colors.accent },
});

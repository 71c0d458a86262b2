import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';

export const reminderStyles = createStyles({
  form: { gap: space.md },
  title: { fontSize: 18, fontWeight: '500', textAlign: 'center' },
  about: { fontSize: 12, color: theme.color_text_secondary },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  label: { width: 60, fontSize: 13, fontWeight: '400' },
  price: { fontSize: 16, fontWeight: '500', color: theme.red },
  box: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: theme.border_color_grey,
    borderRadius: theme.radius_sm,
  },
  masked: { flex: 1, height: '100%', justifyContent: 'center' },
  input: { flex: 1, minHeight: 34, paddingHorizontal: 0 },
  done: { alignItems: 'center', gap: space.md },
  link: { fontWeight: '400', color: theme.brand_primary },
});

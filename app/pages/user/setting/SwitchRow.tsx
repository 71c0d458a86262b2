import { Switch } from 'app/components/kit/Switch';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { View } from 'react-native';

interface SwitchRowProps {
  title: string;
  note?: string;
  checked: boolean;
  /** Answers when the server has taken the change. */
  onChange: (checked: boolean) => Promise<unknown>;
  disabled?: boolean;
}

export const SwitchRow = ({ title, note, ...control }: SwitchRowProps) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    {note !== undefined && <Text style={styles.note}>{note}</Text>}
    <View style={styles.switch}>
      <Switch {...control} accessibilityLabel={title} />
    </View>
  </View>
);

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 44,
    marginTop: space.sm,
    paddingHorizontal: space.lg,
    backgroundColor: theme.white,
  },
  title: { fontSize: 14, fontWeight: '400', color: theme.color_text_base },
  note: { fontSize: 12, color: theme.color_text_minor },
  switch: { marginLeft: 'auto' },
});

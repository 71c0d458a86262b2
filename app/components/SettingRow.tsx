import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Label } from './kit/Label';
import { Svg } from './kit/Svg';
import { Text } from './kit/Text';
import { TouchableOpacity } from './kit/TouchableOpacity';
import { createStyles } from './style/createStyles';
import { space, theme } from './style/theme';

interface SettingRowProps {
  title: string;
  /** What is set, or what is worth knowing. */
  note?: ReactNode;
  onPress: () => unknown;
}

/** A row that leads on. */
export const SettingRow = ({ title, note, onPress }: SettingRowProps) => (
  <TouchableOpacity style={styles.row} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Label style={styles.note}>{note}</Label>
    <Svg type="xiayiye" width={20} height={20} />
  </TouchableOpacity>
);

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginBottom: StyleSheet.hairlineWidth,
    paddingHorizontal: space.lg,
    backgroundColor: theme.white,
  },
  title: { flex: 1, fontSize: 14, fontWeight: '400', color: theme.color_text_base },
  note: { fontSize: 12, color: theme.color_text_minor },
});

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { createStyles } from '../style/createStyles';
import { ListItem } from './ListItem';

interface SettingRowProps {
  title: string;
  /** The current value or a hint, shown on the right. */
  note?: ReactNode;
  onPress: () => unknown;
}

/** A row of a settings screen. It opens another screen. */
export const SettingRow = ({ title, note, onPress }: SettingRowProps) => (
  <ListItem arrow extra={note} disableBottomBorder style={styles.row} onClick={onPress}>
    {title}
  </ListItem>
);

const styles = createStyles({ row: { marginBottom: StyleSheet.hairlineWidth } });

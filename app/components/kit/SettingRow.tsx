import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { createStyles } from '../style/createStyles';
import { ListItem } from './ListItem';

interface SettingRowProps {
  title: string;
  /** What is set, or what is worth knowing. */
  note?: ReactNode;
  onPress: () => unknown;
}

/** A row that leads on. */
export const SettingRow = ({ title, note, onPress }: SettingRowProps) => (
  <ListItem arrow extra={note} disableBottomBorder style={styles.row} onClick={onPress}>
    {title}
  </ListItem>
);

const styles = createStyles({ row: { marginBottom: StyleSheet.hairlineWidth } });

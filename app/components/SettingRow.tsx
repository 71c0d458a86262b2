import type { ReactNode } from 'react';
import { ListItem } from './kit/ListItem';

interface SettingRowProps {
  title: string;
  /** What is set, or what is worth knowing. */
  note?: ReactNode;
  onPress: () => unknown;
}

/** A row that leads on. */
export const SettingRow = ({ title, note, onPress }: SettingRowProps) => (
  <ListItem arrow extra={note} onClick={onPress}>
    {title}
  </ListItem>
);

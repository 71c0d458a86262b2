import { ListItem } from 'app/components/kit/ListItem';
import { Switch } from 'app/components/kit/Switch';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';

interface SwitchRowProps {
  title: string;
  note?: string;
  checked: boolean;
  /** Must resolve once the server has saved the change; until then, the switch ignores taps. */
  onChange: (checked: boolean) => Promise<unknown>;
  disabled?: boolean;
}

export const SwitchRow = ({ title, note, ...control }: SwitchRowProps) => (
  <ListItem
    style={{ marginTop: space.sm }}
    extra={
      <>
        {note !== undefined && <Text style={font.note}>{note}</Text>}
        <Switch {...control} accessibilityLabel={title} />
      </>
    }
  >
    {title}
  </ListItem>
);

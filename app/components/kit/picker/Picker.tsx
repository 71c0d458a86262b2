import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { type ReactNode, useState } from 'react';
import { OpenPickerContext, PickerItem } from './PickerItem';
import { PickerSheet } from './PickerSheet';
import { Wheel, type WheelOption } from './Wheel';

interface PickerProps<Value> {
  title?: string;
  data: readonly WheelOption<Value>[];
  /** The option that is selected at first. By default the first one. */
  value?: Value;
  /** Called when the user confirms an option. */
  onChange: (value: Value) => void;
  /** Must contain a `PickerItem`. Tapping it opens the picker. */
  children: ReactNode;
}

/** Lets the user select one of several options in a bottom sheet. */
export function Picker<Value extends string | number>({ children, ...props }: PickerProps<Value>) {
  const open = () =>
    showModalQueue({ renderContent: ({ hide }) => <OptionSheet {...props} onClose={hide} /> });
  return <OpenPickerContext.Provider value={open}>{children}</OpenPickerContext.Provider>;
}

Picker.PickerItem = PickerItem;

function OptionSheet<Value extends string | number>({
  title,
  data,
  value,
  onChange,
  onClose,
}: Omit<PickerProps<Value>, 'children'> & { onClose: () => void }) {
  const [selected, setSelected] = useState(value ?? data[0]?.value);
  const confirm = () => {
    onClose();
    onChange(selected);
  };
  return (
    <PickerSheet title={title} onCancel={onClose} onConfirm={confirm}>
      <Wheel options={data} value={selected} onChange={setSelected} />
    </PickerSheet>
  );
}

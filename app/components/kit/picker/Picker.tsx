import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { type ReactNode, useState } from 'react';
import { OpenPickerContext, PickerItem } from './PickerItem';
import { PickerSheet } from './PickerSheet';
import { Wheel, type WheelOption } from './Wheel';

interface PickerProps<Value> {
  title?: string;
  data: readonly WheelOption<Value>[];
  value?: Value;
  /** Called with the option that was confirmed. */
  onChange: (value: Value) => void;
  /** Holds a `PickerItem`, which opens the picker. */
  children: ReactNode;
}

/** Chooses one of some options on a wheel. */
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
  const [chosen, setChosen] = useState(value ?? data[0]?.value);
  const confirm = () => {
    onClose();
    onChange(chosen);
  };
  return (
    <PickerSheet title={title} onCancel={onClose} onConfirm={confirm}>
      <Wheel options={data} value={chosen} onChange={setChosen} />
    </PickerSheet>
  );
}

import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { type ReactNode, useState } from 'react';
import { clampDate, type DateField, dateOptions, fieldsOf, moveDate, withoutTime } from './picker/dates';
import { OpenPickerContext } from './picker/PickerItem';
import { PickerSheet } from './picker/PickerSheet';
import { Wheel } from './picker/Wheel';

const YEARS_AROUND = 10;

const wheels: Record<'date' | 'month', DateField[]> = {
  date: ['year', 'month', 'day'],
  month: ['year', 'month'],
};

interface DatePickerProps {
  mode?: keyof typeof wheels;
  title?: string;
  /** Ten years back and ahead unless given. */
  minDate?: Date;
  maxDate?: Date;
  value?: Date;
  /** Called with the date that was confirmed. */
  onChange: (date: Date) => void;
  /** Holds a `PickerItem`, which opens the picker. */
  children: ReactNode;
}

/** Chooses a day or a month on wheels. */
export function DatePicker({ children, ...props }: DatePickerProps) {
  const open = () => showModalQueue({ renderContent: ({ hide }) => <DateSheet {...props} onClose={hide} /> });
  return <OpenPickerContext.Provider value={open}>{children}</OpenPickerContext.Provider>;
}

const yearsFromNow = (years: number) => {
  const today = new Date();
  return new Date(today.getFullYear() + years, today.getMonth(), today.getDate());
};

function DateSheet({
  mode = 'date',
  title,
  minDate = yearsFromNow(-YEARS_AROUND),
  maxDate = yearsFromNow(YEARS_AROUND),
  value = new Date(),
  onChange,
  onClose,
}: Omit<DatePickerProps, 'children'> & { onClose: () => void }) {
  const range = { from: withoutTime(minDate), to: withoutTime(maxDate) };
  const [date, setDate] = useState(() => clampDate(withoutTime(value), range));
  const confirm = () => {
    onClose();
    onChange(date);
  };
  return (
    <PickerSheet title={title} onCancel={onClose} onConfirm={confirm}>
      {wheels[mode].map((field) => (
        <Wheel
          key={field}
          options={dateOptions(date, field, range)}
          value={fieldsOf(date)[field]}
          onChange={(next) => setDate((before) => moveDate(before, field, next, range))}
        />
      ))}
    </PickerSheet>
  );
}

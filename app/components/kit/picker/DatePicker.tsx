import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { type ReactNode, useState } from 'react';
import { clampDate, type DatePart, getDateOptions, getDateParts, setDatePart, toStartOfDay } from './dates';
import { OpenPickerContext } from './PickerItem';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';

const YEARS_AROUND = 10;

const partsByMode: Record<'date' | 'month', DatePart[]> = {
  date: ['year', 'month', 'day'],
  month: ['year', 'month'],
};

interface DatePickerProps {
  mode?: keyof typeof partsByMode;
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

const addYears = (years: number) => {
  const today = new Date();
  return new Date(today.getFullYear() + years, today.getMonth(), today.getDate());
};

function DateSheet({
  mode = 'date',
  title,
  minDate = addYears(-YEARS_AROUND),
  maxDate = addYears(YEARS_AROUND),
  value = new Date(),
  onChange,
  onClose,
}: Omit<DatePickerProps, 'children'> & { onClose: () => void }) {
  const range = { from: toStartOfDay(minDate), to: toStartOfDay(maxDate) };
  const [date, setDate] = useState(() => clampDate(toStartOfDay(value), range));
  const confirm = () => {
    onClose();
    onChange(date);
  };
  return (
    <PickerSheet title={title} onCancel={onClose} onConfirm={confirm}>
      {partsByMode[mode].map((field) => (
        <Wheel
          key={field}
          options={getDateOptions(date, field, range)}
          value={getDateParts(date)[field]}
          onChange={(next) => setDate((previous) => setDatePart(previous, field, next, range))}
        />
      ))}
    </PickerSheet>
  );
}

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
  /** `month` omits the day. By default `date`. */
  mode?: keyof typeof partsByMode;
  title?: string;
  /** By default ten years ago. */
  minDate?: Date;
  /** By default ten years from now. */
  maxDate?: Date;
  /** The date that is selected at first. By default today. */
  value?: Date;
  /** Called when the user confirms the date. */
  onChange: (date: Date) => void;
  /** Must contain a `PickerItem`. Tapping it opens the picker. */
  children: ReactNode;
}

/** Lets the user select a date, or only a month, in a bottom sheet. */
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

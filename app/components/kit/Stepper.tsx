import { useState } from 'react';
import { Toast } from '../overlay/Toast';
import { StepperFrame } from './StepperFrame';

interface StepperProps {
  value: number;
  min?: number;
  max?: number;
  /** If it returns a promise, the buttons ignore further taps until that settles. */
  onChange: (value: number) => unknown;
  disabled?: boolean;
  /** False shows only the buttons. By default true. */
  showNumber?: boolean;
  /** Prevents typing. The number can still be changed with the buttons. */
  readOnly?: boolean;
  /** Calls `onChange` while the user is typing. By default it is called when the field loses the focus. */
  shouldUpdateWhileTyping?: boolean;
}

const parseInteger = (text = '') => (/^\d+$/.test(text) ? Number(text) : undefined);

/** A whole number with buttons to decrease and increase it. Other input, such as "1.5", is discarded. */
export function Stepper({
  value,
  min = -Infinity,
  max = Infinity,
  onChange,
  disabled = false,
  showNumber = true,
  readOnly = false,
  shouldUpdateWhileTyping = false,
}: StepperProps) {
  const [typed, setTyped] = useState<string>();
  const upperLimit = Math.max(min, max);
  const changeTo = (next: number) => {
    const allowed = Math.max(min, Math.min(upperLimit, next));
    return allowed === value ? undefined : onChange(allowed);
  };
  // A tap on a button doesn't blur the field, so start from the number that is being typed.
  const currentValue = parseInteger(typed) ?? value;
  const commitTyped = (next = currentValue) => {
    setTyped(undefined);
    return changeTo(next);
  };
  const type = (text: string) => {
    const next = parseInteger(text);
    const isTooMuch = next !== undefined && next > upperLimit;
    if (isTooMuch) Toast.info(`最多可选${upperLimit}件`);
    setTyped(isTooMuch ? String(upperLimit) : text);
    if (shouldUpdateWhileTyping && next !== undefined) void changeTo(next);
  };
  return (
    <StepperFrame
      text={showNumber ? (typed ?? String(value)) : undefined}
      onChangeText={type}
      onBlur={() => commitTyped()}
      onStep={(by) => commitTyped(currentValue + by)}
      isAtMin={currentValue <= min}
      isAtMax={currentValue >= max}
      disabled={disabled}
      readOnly={readOnly}
    />
  );
}

import { useState } from 'react';
import { Toast } from '../overlay/Toast';
import { StepperFrame } from './StepperFrame';

interface StepperProps {
  value: number;
  min?: number;
  max?: number;
  /** May answer a promise; the buttons take no further tap until its end. */
  onChange: (value: number) => unknown;
  disabled?: boolean;
  /** Leaves the buttons alone. */
  showNumber?: boolean;
  /** The number changes by the buttons only. */
  readOnly?: boolean;
  /** Takes what is typed at once. Otherwise it counts when the field is left. */
  shouldUpdateWhileTyping?: boolean;
}

const parseInteger = (text = '') => (/^\d+$/.test(text) ? Number(text) : undefined);

/** A whole number between two buttons. Anything else that is typed is forgotten. */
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
  // A tap on a button doesn't leave the field: it goes on from what is seen.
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

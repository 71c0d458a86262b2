import { useState } from 'react';
import { StepperFrame } from './StepperFrame';
import { Toast } from './Toast';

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
  isLive?: boolean;
}

const wholeNumber = (text = '') => (/^\d+$/.test(text) ? Number(text) : undefined);

/** A whole number between two buttons. Anything else that is typed is forgotten. */
export function Stepper({
  value,
  min = -Infinity,
  max = Infinity,
  onChange,
  disabled = false,
  showNumber = true,
  readOnly = false,
  isLive = false,
}: StepperProps) {
  const [typed, setTyped] = useState<string>();
  const most = Math.max(min, max);
  const take = (next: number) => {
    const allowed = Math.max(min, Math.min(most, next));
    return allowed === value ? undefined : onChange(allowed);
  };
  // A tap on a button doesn't leave the field: it goes on from what is seen.
  const shown = wholeNumber(typed) ?? value;
  const takeTyped = (next = shown) => {
    setTyped(undefined);
    return take(next);
  };
  const type = (text: string) => {
    const next = wholeNumber(text);
    const isTooMuch = next !== undefined && next > most;
    if (isTooMuch) Toast.info(`最多可选${most}件`);
    setTyped(isTooMuch ? String(most) : text);
    if (isLive && next !== undefined) void take(next);
  };
  return (
    <StepperFrame
      text={showNumber ? (typed ?? String(value)) : undefined}
      onType={type}
      onBlur={() => takeTyped()}
      onStep={(by) => takeTyped(shown + by)}
      isLeast={shown <= min}
      isMost={shown >= max}
      disabled={disabled}
      readOnly={readOnly}
    />
  );
}

import type { InputType } from 'app/components/kit/InputItem';
import type { ReactNode } from 'react';
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';
import type { Rules } from '../rules';

export interface Field<Values> {
  name: keyof Values & string;
  text: string;
}

export interface InputField<Values> extends Field<Values> {
  /** `password` hides the text, and adds a button that shows it. */
  type?: InputType;
  rules?: Rules<Values>;
  initialValue?: string;
  /** Shown in the empty input while it is focused. Otherwise the label is in its place. */
  placeholder?: string;
  editable?: boolean;
  maxLength?: number;
  /** What the phone may suggest to fill in, such as a saved password. */
  autoComplete?: TextInputProps['autoComplete'];
  onChange?: (text: string) => void;
  /** Renders content after the input, such as a captcha or a button. */
  renderRightComponent?: () => ReactNode;
  /** Adds a button that sends an SMS code. This is called only if the fields above are valid. */
  fetchCode?: (values: Values) => Promise<unknown>;
}

export interface Option<Values> {
  text: string;
  value: string | number | boolean;
  /** Selects this option at first. By default the first option is selected. */
  default?: boolean;
  /** More fields, which are shown while this option is selected. */
  children?: FormList<Values>;
}

export interface OptionField<Values> extends Field<Values> {
  data: readonly Option<Values>[];
  disabled?: boolean;
}

/** Fields of the same type. Each group has a box of its own. */
export type FormGroup<Values> = {
  title?: string;
  /** Shows a line below each field. By default true. */
  hasLine?: boolean;
  groupStyle?: StyleProp<ViewStyle>;
} & (
  | { type: 'input'; list: readonly InputField<Values>[] }
  | { type: 'tab' | 'select' | 'checkbox'; list: readonly OptionField<Values>[] }
  | { type: 'switch'; list: readonly Field<Values>[] }
);

export type FormList<Values> = readonly FormGroup<Values>[];

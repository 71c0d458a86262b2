import type { InputType } from 'app/components/kit/InputItem';
import type { ReactNode } from 'react';
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';
import type { Rules } from '../rules';

export interface Field<Values> {
  name: keyof Values & string;
  text: string;
}

export interface InputField<Values> extends Field<Values> {
  /** `password` hides the text and offers an eye to show it. */
  type?: InputType;
  rules?: Rules<Values>;
  initialValue?: string;
  /** Stands in the empty input once the label has made room. */
  placeholder?: string;
  editable?: boolean;
  maxLength?: number;
  /** What the device may offer to fill in. */
  autoComplete?: TextInputProps['autoComplete'];
  onChange?: (text: string) => void;
  /** What stands at the right end: a captcha's picture, a button. */
  renderRightComponent?: () => ReactNode;
  /** Makes it the field of an SMS code: asks for one, once the fields above it are right. */
  fetchCode?: (values: Values) => Promise<unknown>;
}

export interface Option<Values> {
  text: string;
  value: string | number | boolean;
  /** Chosen at the start; without one the first is. */
  default?: boolean;
  /** What follows the field while this option is chosen. */
  children?: FormList<Values>;
}

export interface OptionField<Values> extends Field<Values> {
  data: readonly Option<Values>[];
  disabled?: boolean;
}

/** Fields of one kind in a box of their own. */
export type FormGroup<Values> = {
  title?: string;
  /** False leaves out the lines under the fields. */
  hasLine?: boolean;
  groupStyle?: StyleProp<ViewStyle>;
} & (
  | { type: 'input'; list: readonly InputField<Values>[] }
  | { type: 'tab' | 'select' | 'checkbox'; list: readonly OptionField<Values>[] }
  | { type: 'switch'; list: readonly Field<Values>[] }
);

export type FormList<Values> = readonly FormGroup<Values>[];

import { createContext, useContext } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity';

/** Opens the `Picker` or `DatePicker` around the component. */
export const OpenPickerContext = createContext(() => {});

/** Place this inside a `Picker` or `DatePicker`. Tapping it opens the picker. */
export const PickerItem = (props: Omit<TouchableOpacityProps, 'onPress'>) => (
  <TouchableOpacity {...props} onPress={useContext(OpenPickerContext)} />
);

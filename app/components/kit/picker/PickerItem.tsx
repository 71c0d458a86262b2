import { createContext, useContext } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity';

/** Opens the picker around. */
export const OpenPickerContext = createContext(() => {});

/** What is tapped to open the picker around it. */
export const PickerItem = (props: Omit<TouchableOpacityProps, 'onPress'>) => (
  <TouchableOpacity {...props} onPress={useContext(OpenPickerContext)} />
);

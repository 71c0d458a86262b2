export { TouchableOpacity as NativeTouchable } from 'react-native';

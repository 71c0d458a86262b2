import { Pressable, StyleSheet, Text } from 'react-native';
import type { ShakeSensorProps } from './ShakeSensor';

/** In browsers the user taps a button instead of shaking the phone. */
export const ShakeSensor = ({ onShake }: ShakeSensorProps) => (
  <Pressable style={styles.button} onPress={onShake}>
    <Text style={styles.text}>摇一摇</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  /** At the right edge, where it covers no titles or buttons. */
  button: {
    position: 'absolute',
    right: 0,
    bottom: 360,
    zIndex: 20,
    width: 24,
    alignItems: 'center',
    paddingVertical: 8,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  text: { width: 14, fontSize: 13, lineHeight: 17, color: '#FFFFFF' },
});

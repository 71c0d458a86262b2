import { Pressable, StyleSheet, Text } from 'react-native';
import type { ShakeSensorProps } from './ShakeSensor';

/** In a browser the shake is a tap. */
export const ShakeSensor = ({ onShake }: ShakeSensorProps) => (
  <Pressable style={styles.button} onPress={onShake}>
    <Text style={styles.text}>摇一摇</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 12,
    bottom: 80,
    zIndex: 20,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  text: { color: '#FFFFFF' },
});

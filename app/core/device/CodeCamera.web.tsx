import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import type { CodeCameraProps } from './CodeCamera';

/** In browsers, the user types the code's content instead of scanning it. */
export function CodeCamera({ onCode }: CodeCameraProps) {
  const [text, setText] = useState('');
  return (
    <View style={styles.row}>
      <TextInput
        value={text}
        onChangeText={setText}
        placeholder="二维码的内容"
        placeholderTextColor="#AAAAAA"
        style={styles.input}
      />
      <Pressable style={styles.button} onPress={() => onCode(text)}>
        <Text style={styles.buttonText}>识别</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 24, right: 24, bottom: 40, zIndex: 1, flexDirection: 'row', gap: 12 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
  },
  button: { justifyContent: 'center', paddingHorizontal: 16, borderRadius: 4, backgroundColor: '#00AAA6' },
  buttonText: { color: '#FFFFFF' },
});

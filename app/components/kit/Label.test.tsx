import { render, screen } from '@testing-library/react-native';
import { createElement, Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { Label } from './Label';
import { Text } from './Text';

const count = 3;

test.each<[string, ReactNode, string[]]>([
  ['strings and numbers', ['提交(', count, ')'], ['提交(3)']],
  ['zero', 0, ['0']],
  ['a string with a Text element in it', ['还差', <Text key="count">{count}</Text>, '件'], ['还差3件']],
  ['strings around an image', ['前', <View key="image" />, '后'], ['前', '后']],
  ['a fragment', createElement(Fragment, null, '共', count, '件'), ['共3件']],
])('`Label` applies its style to %s', (_, children, expected) => {
  render(
    <View>
      <Label style={{ color: 'red' }}>{children}</Label>
    </View>,
  );
  for (const text of expected) expect(screen.getByText(text)).toHaveStyle({ color: 'red' });
});

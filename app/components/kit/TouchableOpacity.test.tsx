import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from './Text';
import { TouchableOpacity } from './TouchableOpacity';

const finger = { persist() {}, nativeEvent: { pageX: 0, pageY: 0, touches: [], changedTouches: [] } };

test('a button fades while it is pressed', async () => {
  render(
    <TouchableOpacity activeOpacity={0.7} style={{ margin: 5 }}>
      <Text>全部</Text>
    </TouchableOpacity>,
  );
  const button = screen.getByRole('button');
  fireEvent(button, 'responderGrant', finger);
  expect(button).toHaveStyle({ margin: 5, opacity: 0.7 });
  fireEvent(button, 'responderTerminate', finger);
  await waitFor(() => expect(button).not.toHaveStyle({ opacity: 0.7 }));
});

test.each([{ disabled: true }, { 'aria-disabled': true }])(
  'a button with %j ignores taps and is disabled for screen readers',
  (disabledProps) => {
    const onPress = jest.fn();
    render(
      <TouchableOpacity {...disabledProps} onPress={onPress}>
        <Text>全部</Text>
      </TouchableOpacity>,
    );
    fireEvent.press(screen.getByText('全部'));
    expect(onPress).not.toHaveBeenCalled();
    expect(screen.getByRole('button', { disabled: true })).toBeTruthy();
  },
);

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'app/components/kit/Text';
import { Popup } from 'app/components/sheet/Popup';
import { DeviceEventEmitter, Keyboard, StyleSheet } from 'react-native';
import { CenteredWindow } from './CenteredWindow';
import { KeyboardAvoider } from './KeyboardAvoider';
import { closeLayer, hasOpenLayer, openLayer } from './layers';

const WINDOW = { nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 780 } }, persist() {} };
const KEYBOARD = {
  duration: 0,
  easing: 'keyboard',
  endCoordinates: { screenX: 0, screenY: 480, width: 360, height: 300 },
};

// React Native starts to track the keyboard when `Keyboard` is first used.
beforeAll(() => void Keyboard.isVisible());

const getPadding = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;

test.each(['before', 'after'])('a dialog stays above a keyboard that opens %s it', async (when) => {
  // Android sends this event only when the keyboard opens or changes its height.
  if (when === 'before') act(() => void DeviceEventEmitter.emit('keyboardDidShow', KEYBOARD));
  render(
    <CenteredWindow>
      <Text>确定</Text>
    </CenteredWindow>,
  );
  await act(async () => void fireEvent(screen.root, 'layout', WINDOW));
  if (when === 'after') await act(async () => void DeviceEventEmitter.emit('keyboardDidShow', KEYBOARD));
  expect(getPadding()).toBe(300);
  await act(async () => void DeviceEventEmitter.emit('keyboardDidHide', KEYBOARD));
  expect(getPadding()).toBe(0);
});

test('a screen ignores the keyboard of a dialog, even when the two close together', async () => {
  const emit = (event: string) => act(async () => void DeviceEventEmitter.emit(event, KEYBOARD));
  const page = () => <KeyboardAvoider shouldAvoid={() => !hasOpenLayer()} />;
  render(page());
  await act(async () => void fireEvent(screen.root, 'layout', WINDOW));
  const dialog = openLayer(() => true);
  await emit('keyboardDidShow');
  expect(getPadding()).toBe(0);
  closeLayer(dialog);
  screen.rerender(page());
  expect(getPadding()).toBe(0);
  await emit('keyboardDidHide');
  await emit('keyboardDidShow');
  expect(getPadding()).toBe(300);
  await emit('keyboardDidHide');
});

test('a sheet closes the keyboard, which would cover it', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  Popup.show(<Text>不使用优惠</Text>);
  expect(dismiss).toHaveBeenCalled();
});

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

// Listens from its first use on.
beforeAll(() => void Keyboard.isVisible());

const getPadding = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;

test.each(['before', 'after'])('a dialog keeps clear of a keyboard that comes %s it', async (when) => {
  // Android tells of a keyboard when it comes or changes its height, and not again.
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

test('a page stays as it is for the keyboard of a dialog, also when both go', async () => {
  const tell = (event: string) => act(async () => void DeviceEventEmitter.emit(event, KEYBOARD));
  const page = () => <KeyboardAvoider shouldAvoid={() => !hasOpenLayer()} />;
  render(page());
  await act(async () => void fireEvent(screen.root, 'layout', WINDOW));
  const dialog = openLayer(() => true);
  await tell('keyboardDidShow');
  expect(getPadding()).toBe(0);
  closeLayer(dialog);
  screen.rerender(page());
  expect(getPadding()).toBe(0);
  await tell('keyboardDidHide');
  await tell('keyboardDidShow');
  expect(getPadding()).toBe(300);
  await tell('keyboardDidHide');
});

test('a sheet sends the keyboard away under which it would open', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  Popup.show(<Text>不使用优惠</Text>);
  expect(dismiss).toHaveBeenCalled();
});

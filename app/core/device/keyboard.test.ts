import { DeviceEventEmitter, Keyboard, TextInput } from 'react-native';
import { leaveFieldsWithKeyboard } from './keyboard';

const tell = (event: string) => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 500 } });

test.each([
  ['the back key hides the keyboard', [], true],
  ['the next field brings another keyboard', ['keyboardDidShow'], false],
])('when %s', (_, next, isLeft) => {
  jest.useFakeTimers();
  const field = {} as ReturnType<typeof TextInput.State.currentlyFocusedInput>;
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field);
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockClear();
  const listener = leaveFieldsWithKeyboard();
  for (const event of ['keyboardDidShow', 'keyboardDidHide', ...next]) tell(event);
  jest.runAllTimers();
  expect(dismiss).toHaveBeenCalledTimes(isLeft ? 1 : 0);
  listener.remove();
  jest.useRealTimers();
});

import { DeviceEventEmitter, Keyboard, TextInput } from 'react-native';
import { leaveFieldsWithKeyboard } from './keyboard';

type Field = ReturnType<typeof TextInput.State.currentlyFocusedInput>;

const tell = (event: string) => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 500 } });

const [quantity, password] = [{}, {}] as Field[];

test.each([
  ['the back key hides the keyboard', quantity, 600, [], true],
  ['the next field brings another keyboard, and takes its time', password, 1200, ['keyboardDidShow'], false],
  ['the back key hides the keyboard of the next field', password, 1600, [], true],
])('when %s', (_, field, passing, next, isLeft) => {
  jest.useFakeTimers();
  const focused = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(quantity);
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockClear();
  const stop = leaveFieldsWithKeyboard();
  tell('keyboardDidShow');
  focused.mockReturnValue(field);
  tell('keyboardDidHide');
  jest.advanceTimersByTime(passing);
  next.forEach(tell);
  jest.advanceTimersByTime(600);
  expect(dismiss).toHaveBeenCalledTimes(isLeft ? 1 : 0);
  stop();
  jest.useRealTimers();
});

import { DeviceEventEmitter, Keyboard, TextInput } from 'react-native';
import { blurFieldWhenKeyboardHides } from './keyboard';

type Field = ReturnType<typeof TextInput.State.currentlyFocusedInput>;

const emitEvent = (event: string) => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 500 } });

const [quantity, password] = [{}, {}] as Field[];

test.each([
  ['is blurred when the back key hides the keyboard', quantity, 600, [], true],
  ['stays focused if its own keyboard appears soon after', password, 1200, ['keyboardDidShow'], false],
  ['is blurred if its own keyboard never appears', password, 1600, [], true],
])('the focused field %s', (_, field, elapsedMs, laterEvents, isBlurred) => {
  jest.useFakeTimers();
  const focused = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(quantity);
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockClear();
  const stop = blurFieldWhenKeyboardHides();
  emitEvent('keyboardDidShow');
  focused.mockReturnValue(field);
  emitEvent('keyboardDidHide');
  jest.advanceTimersByTime(elapsedMs);
  laterEvents.forEach(emitEvent);
  jest.advanceTimersByTime(600);
  expect(dismiss).toHaveBeenCalledTimes(isBlurred ? 1 : 0);
  stop();
  jest.useRealTimers();
});

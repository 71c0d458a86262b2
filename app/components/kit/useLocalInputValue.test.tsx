import { act, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { useState } from 'react';
import { RNModal } from '../overlay/RNModal';
import { ControlledTextInput } from './ControlledTextInput';

// Use React Native's own text field instead of its mock, to see which texts it sends to Android.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () => ({
  __esModule: true,
  ...jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
}));
const { Commands } = jest.requireActual(
  'react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent',
);

/** Stores the typed text outside of the dialog, which therefore re-renders one step later. */
function Digits() {
  const [typed, type] = useState('');
  return (
    <RNModal visible>
      <ControlledTextInput value={typed} onChange={(text) => type(text.replace(/\D/g, ''))} />
    </RNModal>
  );
}

test('a text field in a dialog overwrites the native text only if its owner rejects the input', async () => {
  await openTestApp({ show: <Digits /> });
  const overwritten: unknown[] = [];
  jest
    .spyOn(Commands, 'setTextAndSelection')
    .mockImplementation((_field, _count, text) => overwritten.push(text));
  const field = () =>
    screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string' && type.includes('TextInput'))[0];
  const type = (text: string, eventCount: number) =>
    act(async () => field().props.onChange({ nativeEvent: { text, eventCount, target: 1 } }));
  await type('1', 1);
  await type('13', 2);
  expect(overwritten).toEqual([]);
  await type('13x', 3);
  expect(overwritten).toEqual(['13']);
});

import { act, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { useState } from 'react';
import { RNModal } from '../overlay/RNModal';
import { ControlledTextInput } from './ControlledTextInput';

// React Native's own field in place of the stand-in that tests have.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () => ({
  __esModule: true,
  ...jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
}));
const { Commands } = jest.requireActual(
  'react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent',
);

/** Keeps what is typed outside of its dialog, which is drawn one step later. */
function Digits() {
  const [typed, type] = useState('');
  return (
    <RNModal visible>
      <ControlledTextInput value={typed} onChange={(text) => type(text.replace(/\D/g, ''))} />
    </RNModal>
  );
}

test('a field in a dialog leaves what is being typed to the keyboard, and takes back only what its owner refuses', async () => {
  await openTestApp({ show: <Digits /> });
  const sent: unknown[] = [];
  jest.spyOn(Commands, 'setTextAndSelection').mockImplementation((_field, _count, text) => sent.push(text));
  const field = () =>
    screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string' && type.includes('TextInput'))[0];
  const type = (text: string, eventCount: number) =>
    act(async () => field().props.onChange({ nativeEvent: { text, eventCount, target: 1 } }));
  await type('1', 1);
  await type('13', 2);
  expect(sent).toEqual([]);
  await type('13x', 3);
  expect(sent).toEqual(['13']);
});

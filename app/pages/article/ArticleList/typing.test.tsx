import { act, screen } from '@testing-library/react-native';
import { Remind } from 'app/components/Remind';
import { openTestApp } from 'app/testing/testApp';
import type { ReactElement } from 'react';
import { ArticleSearch } from './ArticleSearch';

// React Native's own field in place of the stand-in that tests have.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () => ({
  __esModule: true,
  ...jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
}));
const { Commands } = jest.requireActual(
  'react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent',
);

test.each<[string, ReactElement]>([
  ['the search for articles', <ArticleSearch key="a" visible onClose={() => {}} />],
  ['the number for a reminder', <Remind key="b" visible />],
])('%s leaves what is being typed to the keyboard', async (_, show) => {
  await openTestApp({ show });
  const sent: unknown[] = [];
  jest
    .spyOn(Commands, 'setTextAndSelection')
    .mockImplementation((_field, count, text) => sent.push([count, text]));
  const field = () =>
    screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string' && type.includes('TextInput'))[0];
  for (const text of ['1', '13']) {
    const nativeEvent = { text, eventCount: text.length, target: 1 };
    await act(async () => field().props.onChange({ nativeEvent }));
  }
  expect(field().props.text).toBe('13');
  expect(sent).toEqual([]);
});

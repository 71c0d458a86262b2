import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from 'app/components/kit/Button';
import { CancelledError } from './action';
import { reportFailure, setFailureHandler } from './failures';

const refusal = new Error('refused');

test.each([
  ['a service that refused', async () => Promise.reject(refusal), [refusal]],
  [
    'a dispatch that has told already',
    async () => {
      const failure = new Error('offline');
      reportFailure(failure);
      throw failure;
    },
    [expect.objectContaining({ message: 'offline' })],
  ],
  ['a call that a newer one overtook', async () => Promise.reject(new CancelledError()), []],
])('a button tells once of %s', async (_, onClick, told) => {
  const handler = jest.fn();
  setFailureHandler(handler);
  render(<Button onClick={onClick}>客服</Button>);
  await act(async () => fireEvent.press(screen.getByText('客服')));
  expect(handler.mock.calls.flat()).toEqual(told);
});

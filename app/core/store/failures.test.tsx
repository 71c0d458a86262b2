import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from 'app/components/kit/Button';
import { CancelledError } from './action';
import { reportFailure, setFailureHandler } from './failures';

const error = new Error('rejected');

test.each([
  ['reports an error that its handler throws', async () => Promise.reject(error), [error]],
  [
    "doesn't report an error again that dispatch has reported",
    async () => {
      const failure = new Error('offline');
      reportFailure(failure);
      throw failure;
    },
    [expect.objectContaining({ message: 'offline' })],
  ],
  ["doesn't report a cancelled call", async () => Promise.reject(new CancelledError()), []],
])('a button %s', async (_, onClick, reported) => {
  const handler = jest.fn();
  setFailureHandler(handler);
  render(<Button onClick={onClick}>客服</Button>);
  await act(async () => fireEvent.press(screen.getByText('客服')));
  expect(handler.mock.calls.flat()).toEqual(reported);
});

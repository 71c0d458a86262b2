import { act, render, waitFor } from '@testing-library/react-native';
import { setCurrentUser } from 'app/core/http/loginStatus';
import type { Id } from 'app/core/id';
import { wait } from 'app/core/wait';
import { phoneTells } from 'app/testing/phoneTells';
import { ScreenFocusProvider } from './ScreenFocusProvider';
import { useOnRefocus } from './useOnRefocus';

const draw = jest.fn();
const onReturn = jest.fn();

function Screen() {
  draw();
  useOnRefocus(onReturn);
  return null;
}

test('a screen learns that it is seen again, and is not drawn again for it', () => {
  const screen = <Screen />;
  const { rerender } = render(<ScreenFocusProvider isCovered={false}>{screen}</ScreenFocusProvider>);
  rerender(<ScreenFocusProvider isCovered>{screen}</ScreenFocusProvider>);
  expect(onReturn).not.toHaveBeenCalled();
  rerender(<ScreenFocusProvider isCovered={false}>{screen}</ScreenFocusProvider>);
  expect(onReturn).toHaveBeenCalledTimes(1);
  expect(draw).toHaveBeenCalledTimes(1);
});

const answer = (status: object) => async () => new Response(JSON.stringify(status));
const member = { isLogin: true, result: { id: 7 } };

async function comeBackAfterAnHour(id: Id = 7, isConfirmed = false) {
  setCurrentUser(id);
  render(
    <ScreenFocusProvider isCovered={false}>
      <Screen />
    </ScreenFocusProvider>,
  );
  onReturn.mockClear();
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  if (isConfirmed) setCurrentUser(id);
  phoneTells.appState('active');
  await act(() => wait(50));
}

test.each([
  ['is renewed for a member', member, 1],
  ['stays for whom the mall knows no more', { isLogin: false }, 0],
])('after an hour in the pocket a screen %s', async (_, status, returns) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer(status));
  await comeBackAfterAnHour();
  expect(onReturn).toHaveBeenCalledTimes(returns);
});

test.each<[string, Id, boolean]>([
  ['of a member', 7, false],
  ['of a member whose login was confirmed a moment ago', 7, true],
  ['of a guest', '', false],
])('after an hour the screen %s stays until there is a network', async (_, id, isConfirmed) => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('offline'));
  await comeBackAfterAnHour(id, isConfirmed);
  expect(onReturn).not.toHaveBeenCalled();
  jest.mocked(fetch).mockImplementation(answer(id ? member : { isLogin: false }));
  phoneTells.network(false);
  phoneTells.network(true);
  await waitFor(() => expect(onReturn).toHaveBeenCalledTimes(1));
});

test('a question that got lost before there was a network holds up no screen', async () => {
  let lose = () => {};
  const lost = new Promise<Response>((_, reject) => {
    lose = () => reject(new TypeError('timeout'));
  });
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer(member)).mockReturnValueOnce(lost);
  await comeBackAfterAnHour();
  phoneTells.network(false);
  phoneTells.network(true);
  lose();
  await waitFor(() => expect(onReturn).toHaveBeenCalledTimes(1));
});

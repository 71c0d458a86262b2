import { act, render } from '@testing-library/react-native';
import { setPerson } from 'app/core/http/loginStatus';
import { wait } from 'app/core/wait';
import { phoneTells } from 'app/testing/phoneTells';
import { Sight } from './Sight';
import { useReturn } from './useReturn';

const draw = jest.fn();
const onReturn = jest.fn();

function Screen() {
  draw();
  useReturn(onReturn);
  return null;
}

test('a screen learns that it is seen again, and is not drawn again for it', () => {
  const screen = <Screen />;
  const { rerender } = render(<Sight isCovered={false}>{screen}</Sight>);
  rerender(<Sight isCovered>{screen}</Sight>);
  expect(onReturn).not.toHaveBeenCalled();
  rerender(<Sight isCovered={false}>{screen}</Sight>);
  expect(onReturn).toHaveBeenCalledTimes(1);
  expect(draw).toHaveBeenCalledTimes(1);
});

test.each([
  ['is renewed for a member', { isLogin: true, result: { id: 7 } }, 1],
  ['stays for whom the mall knows no more', { isLogin: false }, 0],
  ['stays without a network', undefined, 0],
])('after an hour in the pocket a screen %s', async (_, answer, returns) => {
  setPerson(7);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (!answer) throw new TypeError('offline');
    return new Response(JSON.stringify(answer));
  });
  render(
    <Sight isCovered={false}>
      <Screen />
    </Sight>,
  );
  onReturn.mockClear();
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  phoneTells.appState('active');
  await act(() => wait(50));
  expect(onReturn).toHaveBeenCalledTimes(returns);
});

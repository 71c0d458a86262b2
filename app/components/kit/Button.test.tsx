import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AntdButton } from 'app/components/kit/AntdButton';
import { FullButton } from 'app/components/kit/FullButton';
import type { ReactElement } from 'react';
import { Button } from './Button';

test.each<[string, (send: () => unknown) => ReactElement]>([
  ['Button', (send) => <Button onClick={send}>提交</Button>],
  ['AntdButton', (send) => <AntdButton onPress={send}>提交</AntdButton>],
  ['FullButton', (send) => <FullButton onPress={send} text="提交" />],
])('%s shows a spinner if its handler takes longer than 300 ms', async (_, renderButton) => {
  jest.useFakeTimers();
  const resolvers: (() => void)[] = [];
  render(renderButton(() => new Promise<void>((resolve) => resolvers.push(resolve))));
  const isBusy = () => screen.queryAllByRole('button', { busy: true }).length > 0;
  const advance = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

  fireEvent.press(screen.getByText('提交'));
  await advance(200);
  expect(isBusy()).toBe(false);
  await advance(200);
  expect(isBusy()).toBe(true);
  resolvers[0]();
  await advance(0);
  expect(isBusy()).toBe(false);
  jest.useRealTimers();
});

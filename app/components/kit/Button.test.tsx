import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AntdButton } from 'app/components/kit/AntdButton';
import { FullButton } from 'app/components/kit/FullButton';
import type { ReactElement } from 'react';
import { Button } from './Button';

test.each<[string, (send: () => unknown) => ReactElement]>([
  ['Button', (send) => <Button onClick={send}>提交</Button>],
  ['AntdButton', (send) => <AntdButton onPress={send}>提交</AntdButton>],
  ['FullButton', (send) => <FullButton onPress={send} text="提交" />],
])('a %s shows what takes its time, and nothing quicker', async (_, draw) => {
  jest.useFakeTimers();
  const answers: (() => void)[] = [];
  render(draw(() => new Promise<void>((resolve) => answers.push(resolve))));
  const isBusy = () => screen.queryAllByRole('button', { busy: true }).length > 0;
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

  fireEvent.press(screen.getByText('提交'));
  await pass(200);
  expect(isBusy()).toBe(false);
  await pass(200);
  expect(isBusy()).toBe(true);
  answers[0]();
  await pass(0);
  expect(isBusy()).toBe(false);
  jest.useRealTimers();
});

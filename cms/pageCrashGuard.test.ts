import AsyncStorage from '@react-native-async-storage/async-storage';
import { simulateDevice } from 'app/testing/simulateDevice';
import { AppState } from 'react-native';
import { pageCrashGuard } from './pageCrashGuard';

const noted = async () => JSON.parse((await AsyncStorage.getItem('pageEndings')) ?? '{}');

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test('a page is noted before it is drawn, until the app has outlived it', async () => {
  await pageCrashGuard.startWatching('/new');
  expect(await noted()).toEqual({ '/new': 1 });
  pageCrashGuard.stopWatchingSoon('/new');
  jest.advanceTimersByTime(3000);
  expect(await noted()).toEqual({});
});

test('a page has nothing to do with whoever leaves the app in its first second', async () => {
  await pageCrashGuard.startWatching('/seen');
  simulateDevice.setAppState('background');
  expect(await noted()).toEqual({});
});

test('no page takes its turn while nobody looks: Android may end the app then at any time', async () => {
  const { currentState } = AppState;
  AppState.currentState = 'background';
  const draw = jest.fn();
  void pageCrashGuard.waitForTurn('/late').then(draw);
  await jest.advanceTimersByTimeAsync(1000);
  expect(draw).not.toHaveBeenCalled();
  AppState.currentState = currentState;
  await jest.advanceTimersByTimeAsync(1000);
  expect(draw).toHaveBeenCalled();
});

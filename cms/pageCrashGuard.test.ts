import AsyncStorage from '@react-native-async-storage/async-storage';
import { simulateDevice } from 'app/testing/simulateDevice';
import { AppState } from 'react-native';
import { pageCrashGuard } from './pageCrashGuard';

const readCrashCounts = async () => JSON.parse((await AsyncStorage.getItem('pageEndings')) ?? '{}');

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test('counts a crash before the page is rendered, and removes it if the app keeps running', async () => {
  await pageCrashGuard.startWatching('/new');
  expect(await readCrashCounts()).toEqual({ '/new': 1 });
  pageCrashGuard.stopWatchingSoon('/new');
  jest.advanceTimersByTime(3000);
  expect(await readCrashCounts()).toEqual({});
});

test("leaving the app right after opening a page doesn't count as a crash", async () => {
  await pageCrashGuard.startWatching('/seen');
  simulateDevice.setAppState('background');
  expect(await readCrashCounts()).toEqual({});
});

test('`waitForTurn` waits while the app is in the background, because Android may end it there at any time', async () => {
  const { currentState } = AppState;
  AppState.currentState = 'background';
  const render = jest.fn();
  void pageCrashGuard.waitForTurn('/late').then(render);
  await jest.advanceTimersByTimeAsync(1000);
  expect(render).not.toHaveBeenCalled();
  AppState.currentState = currentState;
  await jest.advanceTimersByTimeAsync(1000);
  expect(render).toHaveBeenCalled();
});

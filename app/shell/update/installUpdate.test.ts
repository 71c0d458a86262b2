import { appPackage } from 'app/core/device/appPackage';
import { apkUrl, installUpdate, loadQuietly } from './installUpdate';

jest.mock('app/core/device/appPackage', () => {
  const loaded = new Set<string>();
  return {
    appPackage: {
      has: async (version: string) => loaded.has(version),
      download: jest.fn(async (_: string, version: string) => {
        await new Promise((resolve) => setTimeout(resolve, 5000));
        loaded.add(version);
      }),
      install: jest.fn(async () => {}),
    },
  };
});

test('an installation waits for the package that is being loaded, and loads none of its own', async () => {
  jest.useFakeTimers();
  const update = { version: '9.1', desc: '', apk: 'http://pkg.example/app.apk' };
  loadQuietly(update);
  await jest.advanceTimersByTimeAsync(61_000);
  void installUpdate(update);
  void installUpdate(update);
  await jest.advanceTimersByTimeAsync(1000);
  expect(appPackage.install).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(5000);
  expect(appPackage.download).toHaveBeenCalledTimes(1);
  expect(appPackage.download).toHaveBeenCalledWith('https://pkg.example/app.apk', '9.1');
  expect(appPackage.install).toHaveBeenCalledTimes(1);
});

test('the browser, too, gets the package by https', () => {
  const update = { version: '9.1', desc: '', apk: 'http://pkg.example/app.apk' };
  expect(apkUrl(update)).toBe('https://pkg.example/app.apk');
});

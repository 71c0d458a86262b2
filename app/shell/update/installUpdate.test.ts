import { apkInstaller } from 'app/core/device/apkInstaller';
import { downloadInBackground, getApkUrl, installUpdate } from './installUpdate';

jest.mock('app/core/device/apkInstaller', () => {
  const loaded = new Set<string>();
  return {
    apkInstaller: {
      has: async (version: string) => loaded.has(version),
      download: jest.fn(async (_: string, version: string) => {
        await new Promise((resolve) => setTimeout(resolve, 5000));
        loaded.add(version);
      }),
      install: jest.fn(async () => {}),
    },
  };
});

test('an installation waits for the background download instead of starting another one', async () => {
  jest.useFakeTimers();
  const update = { version: '9.1', desc: '', apk: 'http://pkg.example/app.apk' };
  downloadInBackground(update);
  await jest.advanceTimersByTimeAsync(61_000);
  void installUpdate(update);
  void installUpdate(update);
  await jest.advanceTimersByTimeAsync(1000);
  expect(apkInstaller.install).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(5000);
  expect(apkInstaller.download).toHaveBeenCalledTimes(1);
  expect(apkInstaller.download).toHaveBeenCalledWith('https://pkg.example/app.apk', '9.1');
  expect(apkInstaller.install).toHaveBeenCalledTimes(1);
});

test('`getApkUrl` replaces HTTP with HTTPS', () => {
  const update = { version: '9.1', desc: '', apk: 'http://pkg.example/app.apk' };
  expect(getApkUrl(update)).toBe('https://pkg.example/app.apk');
});

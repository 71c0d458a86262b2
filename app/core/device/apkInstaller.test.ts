import { File } from 'expo-file-system';
import { apkInstaller } from './apkInstaller';

jest.mock('expo-file-system', () => {
  class Entry {
    exists = false;
    size = 22;
    create() {}
    delete() {}
    rename() {}
    open() {
      const end = Uint8Array.from([0x50, 0x4b, 5, 6, ...Array(18).fill(0)]);
      return { offset: 0, readBytes: () => end, close() {} };
    }
    static downloadFileAsync = jest.fn(async () => new Entry());
  }
  return { Paths: {}, FileMode: {}, Directory: Entry, File: Entry };
});

// Without `signal` or `onProgress`, expo-file-system writes the file on the thread that all Expo modules share.
test('downloads an update without blocking the other Expo modules', async () => {
  await apkInstaller.download('https://pkg.example/app.apk', '9.1');
  const [, , options] = jest.mocked(File.downloadFileAsync).mock.calls[0];
  expect(options?.signal ?? options?.onProgress).toBeDefined();
});

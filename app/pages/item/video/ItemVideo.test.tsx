import { lockLandscape, lockPortrait } from 'app/core/device/orientation';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';

let orientation: string;
jest.mock('app/core/device/orientation', () => ({ lockLandscape: jest.fn(), lockPortrait: jest.fn() }));

beforeEach(() => {
  jest.mocked(lockLandscape).mockImplementation(() => {
    orientation = 'landscape';
  });
  jest.mocked(lockPortrait).mockImplementation(() => {
    orientation = 'portrait';
  });
});

type App = Awaited<ReturnType<typeof openTestApp>>;

test.each<[string, (app: App) => unknown]>([
  ['its own button', ({ press }) => press('关闭')],
  ['another screen over it', ({ open }) => open('HelpCenter')],
  ['a lost network', async () => simulateDevice.setOnline(false)],
])('a turned phone is upright again after a film that was ended by %s', async (_, end) => {
  const app = await openTestApp();
  await app.open('ItemVideo', { uri: '//img.yaocen.example/video.mp4', isFullscreen: true });
  expect(orientation).toBe('landscape');
  await end(app);
  await app.settled();
  expect(orientation).toBe('portrait');
});

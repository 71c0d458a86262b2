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
  ['the close button', ({ press }) => press('关闭')],
  ['another screen on top of it', ({ open }) => open('HelpCenter')],
  ['a lost connection', async () => simulateDevice.setOnline(false)],
])('turns the screen back to portrait after a landscape video was ended by %s', async (_, end) => {
  const app = await openTestApp();
  await app.open('ItemVideo', { uri: '//img.yaocen.example/video.mp4', isFullscreen: true });
  expect(orientation).toBe('landscape');
  await end(app);
  await app.settled();
  expect(orientation).toBe('portrait');
});

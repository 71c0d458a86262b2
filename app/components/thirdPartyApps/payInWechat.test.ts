import { payInWechat } from './payInWechat';

jest.mock('app/core/settings', () => {
  const { settings } = jest.requireActual('app/core/settings');
  return { settings: { ...settings, isLocalBuild: false } };
});

test('where WeChat gives the page nothing to pay with, the buyer hears that nothing was paid', async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { document: { addEventListener: jest.fn() } });
  const result = payInWechat({});
  await jest.advanceTimersByTimeAsync(5000);
  expect(await result).toEqual({ success: false });
});

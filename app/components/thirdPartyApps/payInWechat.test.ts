import { payInWechat } from './payInWechat';

jest.mock('app/core/settings', () => {
  const { settings } = jest.requireActual('app/core/settings');
  return { settings: { ...settings, isLocalBuild: false } };
});

test("the payment fails if WeChat doesn't provide its JavaScript bridge", async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { document: { addEventListener: jest.fn() } });
  const result = payInWechat({});
  await jest.advanceTimersByTimeAsync(5000);
  expect(await result).toEqual({ success: false });
});

import { act, screen } from '@testing-library/react-native';
import { CodeCamera } from 'app/core/device/CodeCamera';
import { openTestApp } from 'app/testing/testApp';

jest.mock('app/core/device/CodeCamera', () => ({ CodeCamera: jest.fn(() => null) }));

const see = (code: string) => act(() => jest.mocked(CodeCamera).mock.lastCall?.[0].onCode(code));

test('a declined login is asked for again only after its code has left the picture', async () => {
  const { open, press } = await openTestApp();
  const login = '/api/quorvel/user/qr/scan?uuid=7';
  await open('Camera');
  see(login);
  see(login);
  await press('取消');
  see(login);
  expect(screen.queryByText('扫码登录确认')).toBeNull();

  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 3000);
  see(login);
  expect(screen.getByText('扫码登录确认')).toBeVisible();
});

test('the code that opened an item is ignored after the return while it stays in view', async () => {
  const { open, back, store, settled } = await openTestApp();
  const link = 'https://m.yaocen.example/item?itemId=10102';
  await open('Camera');
  see(link);
  await settled();
  await back();
  see(link);
  await settled();
  expect(store.getState().router.currentRoute).toBe('Camera');
});

test('a link that failed to open is tried again only after its code has left the picture', async () => {
  const { open, backend, settled } = await openTestApp();
  await open('Camera');
  backend.addFault('GET /api/coupon/go 500');
  for (let frame = 0; frame < 3; frame += 1) {
    see('/api/coupon/go');
    await settled();
  }
  expect(backend.requestsTo('GET /api/coupon/go')).toHaveLength(1);
});

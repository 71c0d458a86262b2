import { act, screen } from '@testing-library/react-native';
import { CodeCamera } from 'app/core/device/CodeCamera';
import { openTestApp } from 'app/testing/testApp';

jest.mock('app/core/device/CodeCamera', () => ({ CodeCamera: jest.fn(() => null) }));

const scan = (code: string) => act(() => jest.mocked(CodeCamera).mock.lastCall?.[0].onCode(code));

test('a declined login is offered again only after its code has been out of view', async () => {
  const { open, press } = await openTestApp();
  const login = '/api/quorvel/user/qr/scan?uuid=7';
  await open('Camera');
  scan(login);
  scan(login);
  await press('取消');
  scan(login);
  expect(screen.queryByText('扫码登录确认')).toBeNull();

  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 3000);
  scan(login);
  expect(screen.getByText('扫码登录确认')).toBeVisible();
});

test('after the user returns from an item, its code is ignored while it stays in view', async () => {
  const { open, back, store, settled } = await openTestApp();
  const link = 'https://m.yaocen.example/item?itemId=10102';
  await open('Camera');
  scan(link);
  await settled();
  await back();
  scan(link);
  await settled();
  expect(store.getState().router.currentRoute).toBe('Camera');
});

test('a link that failed to open is tried again only after its code has been out of view', async () => {
  const { open, backend, settled } = await openTestApp();
  await open('Camera');
  backend.addFault('GET /api/coupon/go 500');
  for (let frame = 0; frame < 3; frame += 1) {
    scan('/api/coupon/go');
    await settled();
  }
  expect(backend.requestsTo('GET /api/coupon/go')).toHaveLength(1);
});

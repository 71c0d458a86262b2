import * as position from 'app/core/device/position';
import { eventBus } from 'app/core/eventBus';
import { createBackend } from 'backend/server';
import { getLocation } from './location';

jest.mock('app/core/settings', () => {
  const { settings } = jest.requireActual('app/core/settings');
  return { settings: { ...settings, localPosition: undefined } };
});
jest.mock('app/core/device/position');
const positionMock = jest.mocked(position);
const backend = createBackend();

beforeEach(() => {
  positionMock.getPosition.mockResolvedValue({ latitude: 30.25, longitude: 120.17 });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const { pathname, search } = new URL(String(address));
    const { body, statusCode } = await backend.inject(pathname + search);
    return new Response(body, { status: statusCode });
  });
});
afterAll(() => backend.close());

const published = () => {
  let location: unknown;
  eventBus.register('location', {
    callback: (value) => {
      location = value;
    },
  });
  return location;
};

test.each([
  [['浙江省', '杭州市', '西湖区'], '330106', '杭州市'],
  [['浙江', '杭州', '西湖'], '330106', '杭州市'],
  [['北京市', '北京市', '朝阳区'], '110105', '北京市'],
  [['广东省', '东莞市', '南城街道'], '441900', '东莞市'],
])('locates %j in region %s, %s', async (names, adcode, city) => {
  positionMock.getPlaceNames.mockResolvedValue(names);
  expect(await getLocation()).toBe(adcode);
  expect(published()).toEqual({ latitude: 30.25, longitude: 120.17, adcode, city });
});

test.each([
  ['a place abroad', () => positionMock.getPlaceNames.mockResolvedValue(['Île-de-France', 'Paris'])],
  [
    'a device that finds no position, or may not share it',
    () => positionMock.getPosition.mockRejectedValue(new Error('off')),
  ],
])('publishes an empty location for %s', async (_, prepare) => {
  prepare();
  expect(await getLocation()).toBeUndefined();
  expect(published()).toEqual({});
});

import { getLocation } from './core/device/location';
import { clearStore, setStore } from './core/storage/store';
import { restoreRegion } from './session';

jest.mock('./core/device/location');
const locate = jest.mocked(getLocation);

async function regionsAsked() {
  const dispatch = jest.fn();
  await restoreRegion(dispatch);
  return dispatch.mock.calls.map(([{ payload }]) => payload.regionId);
}

test.each([
  ['110105', '330106', ['110105']],
  ['', '330106', [undefined, '330106']],
  ['', undefined, [undefined]],
  ['Qingdao', undefined, [undefined]],
])('with %p stored and the device at %p the regions are %p', async (stored, found, regions) => {
  await (stored ? setStore('regionId', stored) : clearStore('regionId'));
  locate.mockResolvedValue(found);
  expect(await regionsAsked()).toEqual(regions);
  expect(locate).toHaveBeenLastCalledWith({ store: stored !== '110105' });
});

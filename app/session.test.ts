import { getLocation } from 'app/shell/location';
import { clearStore, getStore, setStore } from './core/storage/deviceStore';
import { restoreRegion } from './session';

jest.mock('app/shell/location', () => ({
  ...jest.requireActual('app/shell/location'),
  getLocation: jest.fn(),
}));
const locate = jest.mocked(getLocation);

test.each([
  { stored: '110105', found: '330106', asked: ['110105'], kept: '110105' },
  { found: '330106', asked: [undefined, '330106'], kept: '330106' },
  { asked: [undefined], kept: '' },
  { stored: 'Qingdao', asked: [undefined], kept: 'Qingdao' },
  { found: '330106', chosen: '310101', asked: [undefined], kept: '310101' },
])('of $stored stored, $found found and $chosen chosen meanwhile $kept is kept', async (region) => {
  const { stored, found, chosen, asked, kept } = region;
  await (stored ? setStore('regionId', stored) : clearStore('regionId'));
  locate.mockImplementation(async () => {
    if (chosen) await setStore('regionId', chosen);
    return found;
  });
  const dispatch = jest.fn();
  await restoreRegion(dispatch);
  expect(dispatch.mock.calls.map(([{ payload }]) => payload.regionId)).toEqual(asked);
  expect(await getStore('regionId')).toBe(kept);
});

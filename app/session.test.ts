import { getLocation } from 'app/shell/location';
import { clearStore, getStore, setStore } from './core/storage/deviceStore';
import { restoreRegion } from './session';

jest.mock('app/shell/location', () => ({
  ...jest.requireActual('app/shell/location'),
  getLocation: jest.fn(),
}));
const getLocationMock = jest.mocked(getLocation);

test.each([
  {
    behavior: 'uses the stored region',
    stored: '110105',
    found: '330106',
    dispatched: ['110105'],
    result: '110105',
  },
  {
    behavior: 'uses the region of the position if none is stored',
    found: '330106',
    dispatched: [undefined, '330106'],
    result: '330106',
  },
  { behavior: 'stores no region if the position is unknown', dispatched: [undefined], result: '' },
  {
    behavior: 'ignores a stored value that is no region',
    stored: 'Qingdao',
    dispatched: [undefined],
    result: 'Qingdao',
  },
  {
    behavior: 'keeps the region that the user selects before the position is known',
    found: '330106',
    selected: '310101',
    dispatched: [undefined],
    result: '310101',
  },
])('restoreRegion $behavior', async (region) => {
  const { stored, found, selected, dispatched, result } = region;
  await (stored ? setStore('regionId', stored) : clearStore('regionId'));
  getLocationMock.mockImplementation(async () => {
    if (selected) await setStore('regionId', selected);
    return found;
  });
  const dispatch = jest.fn();
  await restoreRegion(dispatch);
  expect(dispatch.mock.calls.map(([{ payload }]) => payload.regionId)).toEqual(dispatched);
  expect(await getStore('regionId')).toBe(result);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { topModal } from 'app/components/sheet/topModal';
import type { Region } from 'app/domain/address';
import { getCityList } from 'app/services/address';
import { AddressPopup } from './AddressPopup';

jest.mock('app/services/address');

const regions: Record<string, Region[]> = {
  0: [
    { id: 33, name: '浙江省', level: 1 },
    { id: 81, name: '香港', level: 1 },
  ],
  33: [{ id: 3301, name: '杭州市', level: 2 }],
  3301: [{ id: 330110, name: '余杭区', level: 3 }],
  81: [],
};
const isDown = new Set<string>();

beforeEach(() => {
  isDown.clear();
  jest.mocked(getCityList).mockImplementation(async (id) => (isDown.has(`${id}`) ? null : regions[id]));
});

async function open(props: Partial<Parameters<typeof AddressPopup>[0]> = {}) {
  const returnCityInfo = jest.fn();
  const popup = <AddressPopup returnCityInfo={returnCityInfo} {...props} />;
  topModal.showWithContent(popup);
  render(popup);
  await act(async () => {});
  return returnCityInfo;
}

async function tap(text: string) {
  await act(async () => void fireEvent.press(screen.getByText(text)));
}

test('the user selects a region level by level', async () => {
  const returnCityInfo = await open();
  await tap('浙江省');
  await tap('杭州市');
  await tap('余杭区');
  expect(returnCityInfo.mock.calls).toEqual([
    [
      ['浙江省', '杭州市', '余杭区'],
      [33, 3301, 330110],
    ],
  ]);
  expect(topModal.isHidden()).toBe(true);
});

test('selecting a region without subregions closes the sheet', async () => {
  const returnCityInfo = await open();
  await tap('香港');
  expect(returnCityInfo.mock.calls).toEqual([[['香港'], [81]]]);
});

test('a failed request keeps the sheet open, and the user can retry', async () => {
  const returnCityInfo = await open();
  isDown.add('33');
  await tap('浙江省');
  expect(returnCityInfo).not.toHaveBeenCalled();
  expect(topModal.isHidden()).toBe(false);
  isDown.clear();
  await tap('当前网络异常，请稍后重试');
  await tap('杭州市');
  await tap('余杭区');
  expect(returnCityInfo).toHaveBeenCalledTimes(1);
});

test('opens the current region at the given level', async () => {
  const returnCityInfo = await open({
    cityNames: ['浙江省', '杭州市', '西湖区'],
    cityIds: [33, 3301, 330106],
    currentLevel: 2,
    changeLevels: [3],
  });
  await tap('浙江省');
  await tap('余杭区');
  expect(returnCityInfo.mock.calls).toEqual([
    [
      ['浙江省', '杭州市', '余杭区'],
      [33, 3301, 330110],
    ],
  ]);
});

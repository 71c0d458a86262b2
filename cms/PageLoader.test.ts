import AsyncStorage from '@react-native-async-storage/async-storage';
import { setStore } from 'app/core/storage/deviceStore';
import { PageLoader, toRenderedPage } from './PageLoader';

test('a colour that the operators have emptied is none', () => {
  const data = '[{"key":"board","content":{"data":{"backgroundColor":"","title":""}},"dotActiveColor":""}]';
  const { layout } = toRenderedPage('/sale', { id: 1, name: '活动', data });
  expect(layout).toStrictEqual([{ key: 'board', content: { data: { title: '' } } }]);
});

test.each([
  ['once, shows after all where no new one can be had', 1, 1],
  ['twice, does not', 2, 0],
])('a page that the app has ended at %s', async (_, endings, draws) => {
  const key = `/ended/${endings}`;
  await setStore('pageEndings', { [key]: endings });
  await AsyncStorage.setItem(key, JSON.stringify({ id: 1, name: '活动', data: '[]' }));
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  const draw = jest.fn();
  const load = new PageLoader(key, {
    isLatest: () => true,
    getProps: () => ({ path: key }),
    getRenderedPage: () => undefined,
    render: draw,
    goHome: jest.fn(),
    finish: jest.fn(),
  });
  await load.run();
  expect(draw).toHaveBeenCalledTimes(draws);
});

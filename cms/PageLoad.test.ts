/*
 * Tests two rules of a page load: emptied colours are dropped while the page's JSON is read, and a
 * stored page whose request fails is drawn after one ending of the app but not after two.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { setStore } from 'app/core/storage/deviceStore';
import { drawnPageOf, PageLoad } from './PageLoad';

test('a colour that the operators have emptied is none', () => {
  const data = '[{"key":"board","content":{"data":{"backgroundColor":"","title":""}},"dotActiveColor":""}]';
  const { layout } = drawnPageOf('/sale', { id: 1, name: '活动', data });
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
  const load = new PageLoad(key, {
    isNewest: () => true,
    getHost: () => ({ path: key }),
    getDrawn: () => undefined,
    draw,
    goHome: jest.fn(),
    settle: jest.fn(),
  });
  await load.run();
  // After two endings `drawForWantOfNew` returns before it draws. Zero draws also show that the
  // page wasn't removed, since `remove` draws an empty layout.
  expect(draw).toHaveBeenCalledTimes(draws);
});

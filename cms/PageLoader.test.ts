/*
 * Tests how a page's JSON is parsed for rendering, and how the number of recorded crashes decides
 * whether a cached page is rendered when the request fails.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { setStore } from 'app/core/storage/deviceStore';
import { PageLoader, toRenderedPage } from './PageLoader';

test("removes colors that the operators have emptied, so that the widget's default applies", () => {
  // `title` is empty too but has to stay: only names that end in "color", in upper or lower case,
  // lose an empty value.
  const data = '[{"key":"board","content":{"data":{"backgroundColor":"","title":""}},"dotActiveColor":""}]';
  const { layout } = toRenderedPage('/sale', { id: 1, name: '活动', data });
  expect(layout).toStrictEqual([{ key: 'board', content: { data: { title: '' } } }]);
});

test.each([
  ['once is shown again', 1, 1],
  ['twice is not shown', 2, 0],
])('offline, a cached page that has crashed the app %s', async (_, crashCount, renderCount) => {
  const key = `/crashed/${crashCount}`;
  await setStore('pageEndings', { [key]: crashCount });
  await AsyncStorage.setItem(key, JSON.stringify({ id: 1, name: '活动', data: '[]' }));
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  const render = jest.fn();
  const loader = new PageLoader(key, {
    isLatest: () => true,
    getProps: () => ({ path: key }),
    // With nothing rendered before, even the empty list `[]` counts as a change, so showing the
    // cached page calls `render`.
    getRenderedPage: () => undefined,
    render,
    goHome: jest.fn(),
    finish: jest.fn(),
  });
  await loader.run();
  expect(render).toHaveBeenCalledTimes(renderCount);
});

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';
import { SearchPopup } from './SearchPopup';

async function openPopup(serachValue?: string) {
  const app = await openTestApp({
    show: <SearchPopup visible popUpHide={() => {}} serachValue={serachValue} />,
  });
  const getKeywords = () =>
    app.backend
      .requestsTo('GET /api/quorvel/search/item/suggest')
      .map(({ query }) => (query as { keyword: string }).keyword);
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText(/./), text);
  const pause = (milliseconds: number) => act(() => wait(milliseconds));
  return { ...app, getKeywords, type, pause };
}

test('requests suggestions only after the user has stopped typing, and none without a text', async () => {
  const { getKeywords, type, pause } = await openPopup('洗');
  await waitFor(() => expect(getKeywords()).toEqual(['洗']));
  type('洗衣');
  type('洗衣机');
  await waitFor(() => expect(getKeywords()).toEqual(['洗', '洗衣机']));
  type('  ');
  await pause(700);
  expect(getKeywords()).toHaveLength(2);
  expect(await screen.findByText('热门搜索')).toBeOnTheScreen();
});

test("late suggestions don't replace newer ones", async () => {
  const { backend, store, getKeywords, type, settled } = await openPopup();
  const getSuggestion = () => store.getState().search.homeSearch[0]?.suggest;
  const respond = backend.holdResponse('GET /api/quorvel/search/item/suggest', { times: 1 });
  type('冰箱');
  await waitFor(() => expect(getKeywords()).toEqual(['冰箱']));
  type('空调');
  await waitFor(() => expect(getSuggestion()).toContain('空调'));
  respond();
  await settled();
  expect(getSuggestion()).toContain('空调');
  expect(store.getState().search.isGetHomeSearch).toBe(false);
});

test('"no results" is not shown while a newer request is pending', async () => {
  const { backend, getKeywords, type, settled } = await openPopup();
  const respond = backend.holdResponse('GET /api/quorvel/search/item/suggest');
  type('冰');
  await waitFor(() => expect(getKeywords()).toEqual(['冰']));
  type('冰箱');
  await waitFor(() => expect(getKeywords()).toEqual(['冰', '冰箱']));
  expect(screen.queryByText(/^暂无数据/)).toBeNull();
  respond();
  await settled();
  expect(screen.getByText('冰箱冷柜')).toBeOnTheScreen();
});

test('a search is added to the history, which stays until the server has cleared it', async () => {
  const { backend, open, press } = await openTestApp();
  await setStore('quorvil-deviceId', 'phone');
  await open('SearchList', { q: '净水器' });
  await press('净水器');
  fireEvent.changeText(screen.getByDisplayValue('净水器'), '');
  expect(await screen.findByText('最近搜索')).toBeOnTheScreen();

  backend.state.faults.push({ method: 'DELETE', path: '*', body: 'false', times: 1 });
  await press('清除最近搜索');
  await press('确定');
  expect(screen.getByText('最近搜索')).toBeOnTheScreen();
  await press('清除最近搜索');
  await press('确定');
  expect(screen.queryByText('最近搜索')).toBeNull();
});

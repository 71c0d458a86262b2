import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { useState } from 'react';
import { DesignView } from './DesignView';
import { designStorage } from './designStorage';
import type { DesignPageRecord } from './records';

const textWidget = (title: string) => ({
  key: title,
  component: 'text',
  type: 'component',
  content: { data: { title, url: {} } },
});
const layout = (...titles: string[]) => JSON.stringify(titles.map(textWidget));
const createCachedPage = (title: string): DesignPageRecord => ({
  id: 901,
  name: '活动',
  data: layout(title),
});

const onLoad = jest.fn();
const onLoadError = jest.fn();
let show: (path: string) => void;
let refresh: () => void;

function Host({ first }: { first: string }) {
  const [path, setPath] = useState(first);
  const [refreshes, setRefreshes] = useState(0);
  show = setPath;
  refresh = () => setRefreshes(refreshes + 1);
  return <DesignView path={path} refreshCount={refreshes} onLoad={onLoad} onLoadError={onLoadError} />;
}

async function open(path: string, data?: string, fault?: string) {
  const app = await openTestApp({ show: <Host first="" /> });
  if (data) app.backend.state.cmsPages.push({ id: 901, path, name: '活动', data });
  if (fault) app.backend.addFault(fault);
  return app;
}

beforeEach(() => {
  onLoad.mockClear();
  onLoadError.mockClear();
});

test('shows a cached page immediately, then the version from the server', async () => {
  const { backend } = await open('/sale', layout('新的'));
  const respond = backend.holdResponse('GET /wechat/api/design/path');
  await designStorage.setItem('/sale', createCachedPage('旧的'));
  act(() => show('/sale'));
  await screen.findByText('旧的');
  const queries = backend.requestsTo('GET /wechat/api/design/path').map(({ query }) => query);
  expect(queries).toContainEqual({ path: '/sale', release: '1' });
  respond();
  await screen.findByText('新的');
  expect(screen.queryByText('旧的')).toBeNull();
  await waitFor(async () => expect((await designStorage.getItem('/sale'))?.data).toBe(layout('新的')));
});

test('a deleted page disappears from the screen and from the cache', async () => {
  await open('/sale');
  await designStorage.setItem('/sale', createCachedPage('旧的'));
  act(() => show('/sale'));
  await waitFor(() => expect(onLoadError).toHaveBeenCalledWith(expect.objectContaining({ status: 404 })));
  expect(screen.queryByText('旧的')).toBeNull();
  expect(await designStorage.getItem('/sale')).toBeUndefined();
});

test('a cached page stays visible while the server is down', async () => {
  const { backend } = await open('/sale', layout('新的'), 'GET /wechat/api/design/path 502');
  await designStorage.setItem('/sale', createCachedPage('旧的'));
  act(() => show('/sale'));
  await waitFor(() => expect(backend.requestsTo('GET /wechat/api/design/path').at(-1)?.status).toBe(502));
  await act(() => wait(100));
  expect(screen.getByText('旧的')).toBeTruthy();
  expect(await designStorage.getItem('/sale')).toBeDefined();
});

test('a cached page stays visible while offline, and is updated when the network is back', async () => {
  await open('/sale', layout('新的'));
  await designStorage.setItem('/sale', createCachedPage('旧的'));
  const offline = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  act(() => show('/sale'));
  await screen.findByText('旧的');
  await act(() => wait(50));
  expect(screen.getByText('旧的')).toBeTruthy();
  expect(await designStorage.getItem('/sale')).toBeDefined();
  expect(onLoadError).not.toHaveBeenCalled();
  offline.mockRestore();
  act(() => simulateDevice.setOnline(false));
  act(() => simulateDevice.setOnline(true));
  await screen.findByText('新的');
});

test("the home page shows today's campaign to a user who returns to the app the next day", async () => {
  const { backend, advanceTime } = await openTestApp();
  const home = backend.state.cmsPages.find(({ path }) => path === '/homeIndex');
  Object.assign(home ?? {}, { data: layout('今日特惠') });
  advanceTime(24 * 3_600_000);
  simulateDevice.setAppState('active');
  expect(await screen.findByText('今日特惠')).toBeOnTheScreen();
});

test("a late response for the previous page doesn't replace the current page", async () => {
  const { backend } = await open('/slow', layout('慢的'), 'GET /wechat/api/design/path 300ms');
  backend.state.cmsPages.push({ id: 902, path: '/quick', name: '快', data: layout('快的') });
  act(() => show('/slow'));
  await waitFor(() => expect(backend.requestsTo('GET /wechat/api/design/path').length).toBeGreaterThan(1));
  backend.state.faults.length = 0;
  act(() => show('/quick'));
  await screen.findByText('快的');
  await act(() => wait(400));
  expect(screen.queryByText('慢的')).toBeNull();
  expect((await designStorage.getItem('/quick'))?.data).toBe(layout('快的'));
});

test('skips unknown and broken widgets, and shows the others', async () => {
  const consoleSpies = [
    jest.spyOn(console, 'warn').mockImplementation(),
    jest.spyOn(console, 'error').mockImplementation(),
  ];
  const broken = {
    key: 'broken',
    component: 'navigationBar',
    type: 'component',
    content: { data: { items: 1 } },
  };
  const unknown = { key: 'unknown', component: 'hologram', type: 'component' };
  const unstyled = { ...textWidget('坏'), key: { id: 1 }, __styles: { transform: 5 } };
  await open('/sale', JSON.stringify([textWidget('上'), broken, unstyled, null, unknown, textWidget('下')]));
  act(() => show('/sale'));
  await screen.findByText('下');
  expect(screen.getByText('上')).toBeTruthy();
  expect(consoleSpies[0]).toHaveBeenCalledWith('not found component: hologram!');
  for (const spy of consoleSpies) spy.mockRestore();
});

test('selects the first tab if the operators have removed the selected one', async () => {
  const rankings = (...names: string[]) =>
    JSON.stringify([
      {
        key: 'rankings',
        component: 'hot-sell',
        type: 'component',
        tabs: names.map((name) => ({ name, q: name })),
      },
    ]);
  const { backend, press } = await open('/sale', rankings('冰箱', '空调', '洗衣机'));
  act(() => show('/sale'));
  await press('空调');
  Object.assign(backend.state.cmsPages.at(-1) ?? {}, { data: rankings('冰箱', '洗衣机') });
  act(refresh);
  await waitFor(() => expect(screen.queryByText('空调')).toBeNull());
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('冰箱');
});

test('widgets below a list appear once it has loaded, and stay visible while another tab loads', async () => {
  const rankings = {
    key: 'rankings',
    component: 'hot-sell',
    type: 'component',
    tabs: ['冰箱', '空调'].map((name) => ({ name, q: name })),
  };
  const { backend, settled } = await open('/sale', JSON.stringify([rankings, textWidget('下')]));
  const respond = backend.holdResponse('GET /api/search');
  act(() => show('/sale'));
  expect(await screen.findByText('下')).not.toBeVisible();
  respond();
  await waitFor(() => expect(screen.getByText('下')).toBeVisible());
  await act(() => wait(100));
  fireEvent.press(screen.getByText('空调'));
  expect(screen.queryByText('立即购买')).toBeNull();
  expect(screen.getByText('下')).toBeVisible();
  await settled();
});

test('a page that is also in one of its own tabs is rendered only once', async () => {
  const tabs = {
    key: 'tabs',
    component: 'tabs',
    type: 'component',
    content: { data: { items: [{ name: '自己', id: 901 }] } },
  };
  await open('/sale', JSON.stringify([textWidget('标题'), tabs]));
  act(() => show('/sale'));
  await screen.findByText('自己');
  await act(() => wait(300));
  expect(screen.getAllByText('标题')).toHaveLength(1);
});

test('a page with a name but without widgets counts as empty, not as missing', async () => {
  await open('/bare', undefined, 'GET /wechat/api/design/path {"id":901,"name":"活动"}');
  act(() => show('/bare'));
  await waitFor(() => expect(onLoad).toHaveBeenCalledWith({ id: 901, name: '活动' }, true));
  expect(onLoadError).not.toHaveBeenCalled();
});

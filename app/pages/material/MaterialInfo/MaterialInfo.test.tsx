import { act, screen } from '@testing-library/react-native';
import { downloadToAlbum, requestAlbumPermission } from 'app/core/device/album';
import { isOnWifi } from 'app/core/device/isOnWifi';
import * as edition from 'app/core/edition';
import { openTestApp } from 'app/testing/testApp';

jest.mock('app/core/device/album', () => ({ requestAlbumPermission: jest.fn(), downloadToAlbum: jest.fn() }));
jest.mock('app/core/edition', () => ({
  __esModule: true,
  ...jest.requireActual('app/core/edition'),
}));
jest.mock('app/core/device/isOnWifi', () => ({ isOnWifi: jest.fn() }));

/** Each download, to be moved on by the test. */
interface Running {
  address: string;
  tell: (part: number) => void;
  end: () => void;
  fail: (error: Error) => void;
}
let running: Running[];

beforeEach(() => {
  running = [];
  jest.spyOn(console, 'log').mockImplementation();
  jest.mocked(isOnWifi).mockResolvedValue(true);
  jest.mocked(requestAlbumPermission).mockResolvedValue(true);
  jest
    .mocked(downloadToAlbum)
    .mockImplementation(
      (url, tell) => new Promise((end, fail) => running.push({ address: url, tell, end, fail })),
    );
});

async function openMaterial() {
  const app = await openTestApp({ as: '13800000003' });
  await app.open('MaterialInfo', { id: 5001 });
  return app;
}

test('files are downloaded side by side, and a failed one again while the others go on', async () => {
  const { press, backend } = await openMaterial();
  await press('全部下载');
  expect(new Set(running.map(({ address: url }) => url)).size).toBe(5);
  await act(async () => {
    running[0].tell(0.456);
    running[1].end();
    running[2].fail(new Error('no network'));
  });
  expect(screen.getAllByText(/^下载/).map(({ props }) => props.children)).toEqual([
    '下载中45%',
    '下载失败',
    '下载中0%',
    '下载中0%',
  ]);

  await press('下载图片1');
  await screen.findByText('还有下载任务进行中，请稍候再试');
  expect(running).toHaveLength(5);
  await press('下载图片3');
  expect(running[5].address).toBe(running[2].address);
  await act(async () => running[5].end());
  expect(screen.queryByText('下载失败')).toBeNull();
  expect(backend.requestsTo('GET /api/quorvel/material/updateNum').map(({ query }) => query)).toEqual([
    { id: '5001', numFlag: '2' },
    { id: '5001', numFlag: '2' },
  ]);
});

test('who may not use the album is told, and can try again', async () => {
  const { press } = await openMaterial();
  jest.mocked(requestAlbumPermission).mockResolvedValueOnce(false);
  await press('下载图片1');
  await screen.findByText('保存失败，请确认打开写入存储权限');
  expect(running).toHaveLength(0);
  await press('下载图片1');
  expect(running).toHaveLength(1);
});

test('a film is downloaded over a mobile network only after a yes', async () => {
  const { press } = await openMaterial();
  jest.mocked(isOnWifi).mockResolvedValue(false);
  await press('下载视频');
  await screen.findByText('下载视频需要网络流量，是否确认下载？');
  expect(running).toHaveLength(0);
  await press('确定');
  expect(running).toHaveLength(1);
});

test.each(['全部下载', '下载视频'])('where no file can be saved, %s tells who can', async (button) => {
  jest.replaceProperty(edition, 'canSaveFiles', false);
  jest.mocked(isOnWifi).mockResolvedValue(false);
  const { press, backend } = await openMaterial();
  expect(screen.queryByLabelText('下载图片1')).toBeNull();
  await press(button);
  await press('请点击右上角，选择“在浏览器中打开”');
  expect([running, backend.requestsTo('GET /api/quorvel/material/updateNum')]).toEqual([[], []]);
});

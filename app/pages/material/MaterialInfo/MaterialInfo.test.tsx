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

/** A simulated download. The test decides how it continues. */
interface SimulatedDownload {
  url: string;
  reportProgress: (part: number) => void;
  finish: () => void;
  fail: (error: Error) => void;
}
let downloads: SimulatedDownload[];

beforeEach(() => {
  downloads = [];
  jest.spyOn(console, 'log').mockImplementation();
  jest.mocked(isOnWifi).mockResolvedValue(true);
  jest.mocked(requestAlbumPermission).mockResolvedValue(true);
  jest
    .mocked(downloadToAlbum)
    .mockImplementation(
      (url, reportProgress) =>
        new Promise((finish, fail) => downloads.push({ url, reportProgress, finish, fail })),
    );
});

async function openMaterial() {
  const app = await openTestApp({ as: '13800000003' });
  await app.open('MaterialInfo', { id: 5001 });
  return app;
}

test('downloads files in parallel, and retries a failed one while the others continue', async () => {
  const { press, backend } = await openMaterial();
  await press('全部下载');
  expect(new Set(downloads.map(({ url }) => url)).size).toBe(5);
  await act(async () => {
    downloads[0].reportProgress(0.456);
    downloads[1].finish();
    downloads[2].fail(new Error('no network'));
  });
  expect(screen.getAllByText(/^下载/).map(({ props }) => props.children)).toEqual([
    '下载中45%',
    '下载失败',
    '下载中0%',
    '下载中0%',
  ]);

  await press('下载图片1');
  await screen.findByText('还有下载任务进行中，请稍候再试');
  expect(downloads).toHaveLength(5);
  await press('下载图片3');
  expect(downloads[5].url).toBe(downloads[2].url);
  await act(async () => downloads[5].finish());
  expect(screen.queryByText('下载失败')).toBeNull();
  expect(backend.requestsTo('GET /api/quorvel/material/updateNum').map(({ query }) => query)).toEqual([
    { id: '5001', numFlag: '2' },
    { id: '5001', numFlag: '2' },
  ]);
});

test('shows an error if the user denies access to the album, and can then try again', async () => {
  const { press } = await openMaterial();
  jest.mocked(requestAlbumPermission).mockResolvedValueOnce(false);
  await press('下载图片1');
  await screen.findByText('保存失败，请确认打开写入存储权限');
  expect(downloads).toHaveLength(0);
  await press('下载图片1');
  expect(downloads).toHaveLength(1);
});

test('asks for confirmation before downloading a video over mobile data', async () => {
  const { press } = await openMaterial();
  jest.mocked(isOnWifi).mockResolvedValue(false);
  await press('下载视频');
  await screen.findByText('下载视频需要网络流量，是否确认下载？');
  expect(downloads).toHaveLength(0);
  await press('确定');
  expect(downloads).toHaveLength(1);
});

test.each(['全部下载', '下载视频'])(
  "if the browser can't save files, %s suggests opening the page in another browser",
  async (button) => {
    jest.replaceProperty(edition, 'canSaveFiles', false);
    jest.mocked(isOnWifi).mockResolvedValue(false);
    const { press, backend } = await openMaterial();
    expect(screen.queryByLabelText('下载图片1')).toBeNull();
    await press(button);
    await press('请点击右上角，选择“在浏览器中打开”');
    expect([downloads, backend.requestsTo('GET /api/quorvel/material/updateNum')]).toEqual([[], []]);
  },
);

import { showOpenInBrowserHint } from 'app/components/links/showOpenInBrowserHint';
import { Toast } from 'app/components/overlay/Toast';
import { type Atom, createAtom } from 'app/core/atom';
import { downloadToAlbum, requestAlbumPermission } from 'app/core/device/album';
import { canSaveFiles } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { formatCdnWithoutCompress } from 'app/core/imageUrl';
import { countMaterialUse } from 'app/services/material';
import { useState } from 'react';

/** How it goes with a file. */
export interface MaterialDownload {
  /** In percent. */
  progress: number;
  /** It lies in the album. */
  finish?: boolean;
  fail?: boolean;
}

export interface Downloads {
  /** Those begun on this screen, by the address of the file. */
  state: Atom<Readonly<Record<string, MaterialDownload>>>;
  isRunning: (url: string) => boolean;
  /** Puts a file into the album, unless it is on its way. */
  downloadOne: (url: string) => void;
  /** Puts all of them there side by side, unless any is on its way. */
  downloadAll: (urls: readonly string[]) => void;
}

const showBusyToast = () => Toast.info('还有下载任务进行中，请稍候再试');

function createDownloads(id: Id): Downloads {
  const state: Downloads['state'] = createAtom({});
  const running = new Set<string>();
  const updateDownload = (url: string, download: MaterialDownload) =>
    state.set({ ...state.get(), [url]: download });

  async function download(url: string) {
    let progress = 0;
    updateDownload(url, { progress });
    try {
      await downloadToAlbum(formatCdnWithoutCompress(url), (part) => {
        const percent = Math.floor(100 * part);
        if (percent !== progress) updateDownload(url, { progress: percent });
        progress = percent;
      });
      updateDownload(url, { progress: 100, finish: true });
    } catch (error) {
      console.log('download', error);
      updateDownload(url, { progress, fail: true });
    }
    running.delete(url);
  }

  async function start(urls: ReadonlySet<string>) {
    if (!canSaveFiles) return showOpenInBrowserHint();
    for (const url of urls) running.add(url);
    countMaterialUse(id, 'download');
    if (await requestAlbumPermission().catch(() => false)) {
      for (const url of urls) void download(url);
      return;
    }
    for (const url of urls) running.delete(url);
    Toast.info('保存失败，请确认打开写入存储权限');
  }

  return {
    state,
    isRunning: (url) => running.has(url),
    downloadOne: (url) => void (running.has(url) ? showBusyToast() : start(new Set([url]))),
    downloadAll: (urls) => void (running.size > 0 ? showBusyToast() : start(new Set(urls))),
  };
}

/** The downloads of a material; they go on when the screen is left. */
export const useDownloads = (id: Id) => useState(() => createDownloads(id))[0];

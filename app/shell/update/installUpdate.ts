import { Toast } from 'app/components/overlay/Toast';
import { apkInstaller } from 'app/core/device/apkInstaller';
import { withHttps } from 'app/core/imageUrl';
import type { VersionSetting } from 'app/domain/configuration';

export type Update = Pick<VersionSetting, 'version' | 'desc' | 'apk'>;

const TOAST_SECONDS = 2;
/** The start has better things to do. */
const BACKGROUND_DELAY_MS = 60_000;

/** The operators may leave the scheme out. A package that came by plain HTTP could have been replaced on the way. */
export const getApkUrl = ({ apk }: Update) =>
  withHttps(/^https?:/i.test(apk) ? apk : `https://${apk.replace(/^\/+/, '')}`);

let lastDownload: Promise<void> = Promise.resolve();

/** One package is loaded at a time: who asks meanwhile waits for it, and finds it there. */
function downloadApk(update: Update): Promise<void> {
  const download = lastDownload.then(async () => {
    if (!(await apkInstaller.has(update.version)))
      await apkInstaller.download(getApkUrl(update), update.version);
  });
  lastDownload = download.catch(() => {});
  return download;
}

/** Has the package ready for the next check. */
export function downloadInBackground(update: Update) {
  setTimeout(() => downloadApk(update).catch(() => {}), BACKGROUND_DELAY_MS);
}

/** The package that the newest version came in has done its work. */
export function deleteDownloads() {
  setTimeout(() => apkInstaller.discard().catch(() => {}), BACKGROUND_DELAY_MS);
}

let installation: Promise<void> | undefined;

/** Loads the package when it isn't there yet, and installs it; a second call meanwhile adds nothing. */
export function installUpdate(update: Update): Promise<void> {
  installation ??= downloadAndInstall(update).finally(() => {
    installation = undefined;
  });
  return installation;
}

async function downloadAndInstall(update: Update) {
  try {
    if (!(await apkInstaller.has(update.version))) {
      Toast.info('正在下载中,可去通知栏中查看进度', TOAST_SECONDS);
      await downloadApk(update);
    }
    Toast.info('App安装中,如果无法正常安装请到文件管理器下载目录中自行安装', TOAST_SECONDS);
    await apkInstaller.install(update.version);
  } catch {
    Toast.info('请保持网络连接,并赋予设备存储权限', TOAST_SECONDS);
  }
}

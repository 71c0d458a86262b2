import { Toast } from 'app/components/overlay/Toast';
import { apkInstaller } from 'app/core/device/apkInstaller';
import { withHttps } from 'app/core/imageUrl';
import type { VersionSetting } from 'app/domain/configuration';

export type Update = Pick<VersionSetting, 'version' | 'desc' | 'apk'>;

const TOAST_SECONDS = 2;
/** Delay, so that this doesn't slow down the start of the app. */
const BACKGROUND_DELAY_MS = 60_000;

/**
 * Adds a missing scheme, because the operators may omit it. Replaces HTTP with HTTPS, so that the APK can't be tampered
 * with during the download.
 */
export const getApkUrl = ({ apk }: Update) =>
  withHttps(/^https?:/i.test(apk) ? apk : `https://${apk.replace(/^\/+/, '')}`);

let lastDownload: Promise<void> = Promise.resolve();

/**
 * Downloads the APK unless the device has it. Downloads run one after another, so a second call for the same version
 * waits for the first and then finds its file.
 */
function downloadApk(update: Update): Promise<void> {
  const download = lastDownload.then(async () => {
    if (!(await apkInstaller.has(update.version)))
      await apkInstaller.download(getApkUrl(update), update.version);
  });
  lastDownload = download.catch(() => {});
  return download;
}

/** Downloads the APK, so that the next check can offer to install it immediately. */
export function downloadInBackground(update: Update) {
  setTimeout(() => downloadApk(update).catch(() => {}), BACKGROUND_DELAY_MS);
}

/** Deletes downloaded APKs. Call this when the newest version is installed. */
export function deleteDownloads() {
  setTimeout(() => apkInstaller.discard().catch(() => {}), BACKGROUND_DELAY_MS);
}

let installation: Promise<void> | undefined;

/** Downloads the APK if necessary, and installs it. Calls during an installation do nothing but wait for it. */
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

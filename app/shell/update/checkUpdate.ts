import { Toast } from 'app/components/overlay/Toast';
import { apkInstaller } from 'app/core/device/apkInstaller';
import { isOnWifi } from 'app/core/device/isOnWifi';
import { getUniqueId } from 'app/core/device/uniqueId';
import { currentVersion } from 'app/core/device/version';
import { isWeb } from 'app/core/edition';
import { isNewVersion } from 'app/core/isNewVersion';
import { parseJson } from 'app/core/parse';
import { settings } from 'app/core/settings';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import type { VersionSetting } from 'app/domain/configuration';
import { getQuSmartVersion } from 'app/services/system';
import { chooseUpdateMethod } from './chooseUpdateMethod';
import { deleteDownloads, downloadInBackground } from './installUpdate';
import { showUpdateDialog } from './showUpdateDialog';

const VERSION = /^\d+\.\d+(?:\.\d+)?$/;

/**
 * The newest version for this device according to the update service. If that has none, returns the one in the
 * operators' settings.
 */
async function fetchNewestVersion(operatorSetting: string): Promise<Partial<VersionSetting>> {
  const device = (await getUniqueId()) || settings.updateDeviceFallback;
  const forDevice = await getQuSmartVersion(`${settings.updateDevicePrefix}${device}`);
  return parseJson(forDevice || operatorSetting, {});
}

/**
 * Increases the number of times that this version was offered, and returns it. The numbers are stored on the device.
 */
async function countOffer(version: string): Promise<number> {
  const counts = (await getStore<Record<string, number>>('appVersions')) || {};
  const times = (counts[version] ?? 0) + 1;
  void setStore('appVersions', { ...counts, [version]: times });
  return times;
}

/**
 * Offers a newer version of the app. How it is installed depends on the connection and on the number of earlier offers.
 */
export async function checkUpdate(operatorSetting: string, isManual: boolean) {
  const { version = '', desc = '', apk = '', last } = await fetchNewestVersion(operatorSetting);
  if (!VERSION.test(version)) return;
  // The web edition is always up to date.
  if (isWeb || !isNewVersion(currentVersion, version)) {
    deleteDownloads();
    if (isManual) Toast.info('当前已是最新版本', 1);
    return;
  }
  const method = chooseUpdateMethod({
    offerCount: await countOffer(version),
    isManual,
    isDownloaded: await apkInstaller.has(version),
    isOnWifi: await isOnWifi(),
  });
  const update = { version, desc, apk };
  if (method === 'background') downloadInBackground(update);
  else showUpdateDialog(update, method, !isManual && !!last && isNewVersion(currentVersion, last));
}

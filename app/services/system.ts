import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { AppConfig, ConfigEntry } from 'app/domain/configuration';

/** Loads settings that operators can change, by their keys. */
export async function getAppConfig(keys: readonly string[]): Promise<AppConfig> {
  const request = httpClient.get<AppConfig | undefined>(url`/api/app/config`);
  return (await request.query({ keys: keys.join(',') }).body()) ?? {};
}

const VERSION_KEY = 'app.version.setting';

/** Data of the latest app version: a JSON string of type `VersionSetting`. Some servers send it without its key. */
export async function getVersionSetting(): Promise<string | undefined> {
  const response: AppConfig | ConfigEntry = await getAppConfig([VERSION_KEY]);
  return ((response as AppConfig)[VERSION_KEY] ?? (response as ConfigEntry)).value;
}

/** Server time in ms. Resolves to the device's time if the request fails. */
export const getSystemTime = () =>
  httpClient
    .get<number>(url`/api/system/time-millis`)
    .number()
    .catch(() => Date.now());

/** How far the device's clock is ahead of the server's, in ms. For the countdown of a sale, use `getDiffTime`. */
export const getClockOffset = () => getSystemTime().then((serverTime) => Date.now() - serverTime);

/**
 * Latest app version for this device, as a JSON string of type `VersionSetting`. Empty if the update service has none.
 */
export async function getQuSmartVersion(deviceId: string): Promise<string> {
  const path = url`/api/cohesive/system/data/acquisition/acquire`;
  const { text } = await httpClient.get(path).query({ deviceId });
  return text;
}

const BEHIND_SERVER_MS = 2000;
const MAX_CLOCK_DIFFERENCE_MS = 1000;

/**
 * How far the device's clock is ahead of the time that sale countdowns use, in ms. That time is two seconds behind the
 * server's, so that a sale has really started when its countdown ends.
 */
export async function getDiffTime(): Promise<number> {
  const localTime = Date.now();
  const difference = localTime - (await getSystemTime());
  return BEHIND_SERVER_MS + (Math.abs(difference) > MAX_CLOCK_DIFFERENCE_MS ? difference : 0);
}

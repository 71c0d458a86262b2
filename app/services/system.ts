import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { AppConfig, ConfigEntry } from 'app/domain/configuration';

export async function getAppConfig(keys: readonly string[]): Promise<AppConfig> {
  const request = httpClient.get<AppConfig | undefined>(url`/api/app/config`);
  return (await request.query({ keys: keys.join(',') }).body()) ?? {};
}

const VERSION_KEY = 'app.version.setting';

/** The operators' word on the newest version, a `VersionSetting` as JSON text. Some servers leave out its key. */
export async function getVersionSetting(): Promise<string | undefined> {
  const response: AppConfig | ConfigEntry = await getAppConfig([VERSION_KEY]);
  return ((response as AppConfig)[VERSION_KEY] ?? (response as ConfigEntry)).value;
}

/** The server's clock in epoch milliseconds; that of the device when the server's can't be had. */
export const getSystemTime = () =>
  httpClient
    .get<number>(url`/api/system/time-millis`)
    .number()
    .catch(() => Date.now());

/** What the device's clock is ahead of the server's, in milliseconds. */
export const getClockOffset = () => getSystemTime().then((serverTime) => Date.now() - serverTime);

/** The newest version for this device as a JSON text, when the maker has one for it. */
export async function getQuSmartVersion(deviceId: string): Promise<string> {
  const path = url`/api/cohesive/system/data/acquisition/acquire`;
  const { text } = await httpClient.get(path).query({ deviceId });
  return text;
}

const BEHIND_SERVER_MS = 2000;
const MAX_CLOCK_DIFFERENCE_MS = 1000;

/** What the local time is ahead of the present that countdowns run by: they run two seconds behind the server. */
export async function getDiffTime(): Promise<number> {
  const localTime = Date.now();
  const difference = localTime - (await getSystemTime());
  return BEHIND_SERVER_MS + (Math.abs(difference) > MAX_CLOCK_DIFFERENCE_MS ? difference : 0);
}

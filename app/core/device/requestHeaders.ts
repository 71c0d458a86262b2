import * as Device from 'expo-device';
import { currentVersion, versionWithBuild } from './version';

/** ASCII only, because requests with other characters in a header are never sent. Some model names are Chinese. */
const userAgent = [Device.brand, Device.modelName, Device.osVersion, currentVersion, versionWithBuild]
  .join(';')
  .replace(/[^ -~]/g, '');

/**
 * Headers that identify the device. `no-store` keeps proxies from caching responses, because some URLs contain
 * passwords or tokens. `x-writes` marks writes, so that the native HTTP client (`native/ReliableHttpClient.kt`) doesn't send
 * them again when the connection breaks.
 */
export const deviceHeaders = (isWrite: boolean): Record<string, string> => ({
  'User-Agent': userAgent,
  'cache-control': 'no-store',
  ...(isWrite && { 'x-writes': '1' }),
});

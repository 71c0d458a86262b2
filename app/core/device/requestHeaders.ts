import * as Device from 'expo-device';
import { currentVersion, readableVersion } from './version';

/** Some phones have Chinese names, and a header with such a name is never sent. */
const userAgent = [Device.brand, Device.modelName, Device.osVersion, currentVersion, readableVersion]
  .join(';')
  .replace(/[^ -~]/g, '');

/**
 * How the server knows the device. Nothing on the way may keep an answer: passwords and keys stand in some addresses. What
 * writes is marked, for the phone's own client (`native/SteadyClient.kt`) asks again when a line breaks.
 */
export const deviceHeaders = (isWrite: boolean): Record<string, string> => ({
  'User-Agent': userAgent,
  'cache-control': 'no-store',
  ...(isWrite && { 'x-writes': '1' }),
});

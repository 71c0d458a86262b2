import * as Device from 'expo-device';
import { currentVersion, readableVersion } from './version';

/** Some phones have Chinese names, and a header with such a name is never sent. */
const userAgent = [Device.brand, Device.modelName, Device.osVersion, currentVersion, readableVersion]
  .join(';')
  .replace(/[^ -~]/g, '');

/**
 * How the server knows the device. Android would keep answers on its disk, with the passwords and keys in their addresses,
 * and set their old cookies again.
 */
export const deviceHeaders = (): Record<string, string> => ({
  'User-Agent': userAgent,
  'cache-control': 'no-store',
});

import * as Device from 'expo-device';
import { currentVersion, readableVersion } from './version';

const userAgent = [Device.brand, Device.modelName, Device.osVersion, currentVersion, readableVersion].join(
  ';',
);

/** How the server knows the device. */
export const deviceHeaders = (): Record<string, string> => ({ 'User-Agent': userAgent });

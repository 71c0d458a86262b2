import { isWeb } from 'app/core/edition';
import Constants from 'expo-constants';

/** The version in the app config. */
export const versionWithBuild = Constants.expoConfig?.version ?? '1.2.2';
/** The server expects `h5` from the web edition instead of a version. */
export const currentVersion = isWeb ? 'h5' : versionWithBuild;

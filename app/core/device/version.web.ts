import { isWeb } from 'app/core/edition';
import Constants from 'expo-constants';

/** The version that was built. */
export const readableVersion = Constants.expoConfig?.version ?? '1.2.2';
/** The mall's server knows the web edition by no number. */
export const currentVersion = isWeb ? 'h5' : readableVersion;

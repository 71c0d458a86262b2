import Constants from 'expo-constants';

/** The version that was built. */
export const currentVersion = Constants.expoConfig?.version ?? '1.2.2';
export const readableVersion = currentVersion;

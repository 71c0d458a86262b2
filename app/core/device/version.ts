import * as Application from 'expo-application';

/** The app's version as the device reports it. */
export const currentVersion = Application.nativeApplicationVersion ?? '1.2.2';

/** The version with its build number. */
export const readableVersion = [currentVersion, Application.nativeBuildVersion].filter(Boolean).join('.');

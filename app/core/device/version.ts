import * as Application from 'expo-application';

/** The version of the installed app. */
export const currentVersion = Application.nativeApplicationVersion ?? '1.2.2';

/** The version with its build number, for example `1.2.2.45`. */
export const versionWithBuild = [currentVersion, Application.nativeBuildVersion].filter(Boolean).join('.');

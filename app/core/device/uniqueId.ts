import * as Application from 'expo-application';

/** The device's own id. */
export const getUniqueId = async (): Promise<string> => Application.getAndroidId();

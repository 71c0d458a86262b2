import * as Application from 'expo-application';

/** Android's ID of this device. */
export const getUniqueId = async (): Promise<string> => Application.getAndroidId();

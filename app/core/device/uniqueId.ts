import * as Application from 'expo-application';

/** Android's id of this device. */
export const getUniqueId = async (): Promise<string> => Application.getAndroidId();

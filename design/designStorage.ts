import AsyncStorage from '@react-native-async-storage/async-storage';
import type { DesignPageRecord } from './records';

/** The pages seen before, so that they show at once. */
export const designStorage = {
  setItem: (key: string, page: DesignPageRecord) => AsyncStorage.setItem(key, JSON.stringify(page)),
  async getItem(key: string): Promise<DesignPageRecord | undefined> {
    const text = await AsyncStorage.getItem(key);
    return text ? JSON.parse(text) : undefined;
  },
  removeItem: (key: string) => AsyncStorage.removeItem(key),
};

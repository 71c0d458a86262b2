import AsyncStorage from '@react-native-async-storage/async-storage';
import type { DesignPageRecord } from './records';

/** What was read or stored since the app's start: such a page is there in the same frame. */
const atHand = new Map<string, DesignPageRecord>();

/** The pages seen before, so that they show at once. */
export const designStorage = {
  peek: (key = '') => atHand.get(key),
  async setItem(key: string, page: DesignPageRecord) {
    atHand.set(key, page);
    await AsyncStorage.setItem(key, JSON.stringify(page));
  },
  async getItem(key: string): Promise<DesignPageRecord | undefined> {
    const text = atHand.has(key) ? null : await AsyncStorage.getItem(key);
    // What was stored meanwhile is newer.
    if (text && !atHand.has(key)) atHand.set(key, JSON.parse(text));
    return atHand.get(key);
  },
  async removeItem(key: string) {
    atHand.delete(key);
    await AsyncStorage.removeItem(key);
  },
};

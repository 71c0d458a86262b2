import AsyncStorage from '@react-native-async-storage/async-storage';
import { nativePhone } from 'app/core/device/nativePhone';
import { createMemoryStorage, type TextStorage } from './memoryStorage';

const deviceStorage: TextStorage = {
  ...AsyncStorage,
  /** `multiGet` combines all reads of the same tick, for example at startup, into a single slow call to the device. */
  async getItem(key) {
    const [[, text]] = await AsyncStorage.multiGet([key]);
    return text;
  },
};

/**
 * Falls back to memory if the device's storage can't be opened, for example because the phone is full. AsyncStorage
 * would crash the app then.
 */
export const simpleStorage: TextStorage = nativePhone.canOpenStorage()
  ? deviceStorage
  : createMemoryStorage();

import AsyncStorage from '@react-native-async-storage/async-storage';
import { nativePhone } from 'app/core/device/nativePhone';
import { createMemoryStorage, type TextStorage } from './memoryStorage';

const deviceStorage: TextStorage = {
  ...AsyncStorage,
  /** What is read in the same moment, as at the start, is one question to the device, which takes its time for each. */
  async getItem(key) {
    const [[, text]] = await AsyncStorage.multiGet([key]);
    return text;
  },
};

/** A storage that can't be opened would end the app: without one it starts as if nothing had been kept. */
export const simpleStorage: TextStorage = nativePhone.canOpenStorage()
  ? deviceStorage
  : createMemoryStorage();

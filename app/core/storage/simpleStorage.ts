import AsyncStorage from '@react-native-async-storage/async-storage';
import { nativePhone } from 'app/core/device/nativePhone';
import { createMemoryStorage, type TextStorage } from './memoryStorage';

/** A storage that can't be opened would end the app: without one it starts as if nothing had been kept. */
export const simpleStorage: TextStorage = nativePhone.canOpenStorage() ? AsyncStorage : createMemoryStorage();

import { createMemoryStorage } from './memoryStorage';

/** A browser has no safe place: secrets last as long as the page, and the session cookie does the work. */
export const secureStorage = createMemoryStorage();

import { createMemoryStorage } from './memoryStorage';

/**
 * Browsers have no secure storage, so the access token is only kept in memory. After a reload, the session cookie keeps
 * the user logged in.
 */
export const secureStorage = createMemoryStorage();

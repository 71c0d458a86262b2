import { getStore, setStore } from 'app/core/storage/deviceStore';
import { getUniqueId } from './uniqueId';

/** Fallback for phones that don't provide an ID. */
const randomId = () => `${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;

/** Returns the ID that identifies this installation to the server. It is created on first use and never empty. */
export async function deviceId(): Promise<string> {
  const stored = await getStore('quorvil-deviceId');
  if (stored) return stored;
  const id = (await getUniqueId()) || randomId();
  await setStore('quorvil-deviceId', id);
  return id;
}

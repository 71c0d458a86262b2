import { getStore, setStore } from 'app/core/storage/deviceStore';
import { getUniqueId } from './uniqueId';

/** Not every phone tells an id of its own. */
const randomId = () => `${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;

/** What the mall knows this installation by: made when it is first asked for, and never empty. */
export async function deviceId(): Promise<string> {
  const stored = await getStore('quorvil-deviceId');
  if (stored) return stored;
  const id = (await getUniqueId()) || randomId();
  await setStore('quorvil-deviceId', id);
  return id;
}

import type { BackendState } from './state';
import type { Fault } from './testControls';

/**
 * Holds back the response to a request, such as 'POST /api/cart', until the returned function is called. Use it to test
 * what the app does while a request is pending.
 */
export function holdResponse(
  { faults }: BackendState,
  endpoint: string,
  fault: Partial<Fault> = {},
): () => void {
  const [method, path] = endpoint.split(' ');
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  faults.push({ method, path, heldUntil: released, ...fault });
  return release;
}

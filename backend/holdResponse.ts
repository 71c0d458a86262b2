import type { BackendState } from './state';
import type { Fault } from './testControls';

/** Leaves 'POST /api/cart' without an answer until the function is called that this answers. */
export function holdResponse({ faults }: BackendState, call: string, fault: Partial<Fault> = {}): () => void {
  const [method, path] = call.split(' ');
  let release = () => {};
  const until = new Promise<void>((resolve) => {
    release = resolve;
  });
  faults.push({ method, path, heldUntil: until, ...fault });
  return release;
}

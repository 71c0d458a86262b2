import type { Fault } from './control';
import type { MallState } from './state';

/** Leaves 'POST /api/cart' without an answer until the function is called that this answers. */
export function holdAnswer({ faults }: MallState, call: string, fault: Partial<Fault> = {}): () => void {
  const [method, path] = call.split(' ');
  let release = () => {};
  const until = new Promise<void>((resolve) => {
    release = resolve;
  });
  faults.push({ method, path, until, ...fault });
  return release;
}

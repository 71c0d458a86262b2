import type { NetworkDelivery } from './device';

/**
 * A connection that holds back the responses to one endpoint. The backend has then executed the request, but the app
 * doesn't know it yet.
 */
export class PausedNetwork {
  /** How many requests the backend has executed successfully. */
  executedCount = 0;
  private call?: string;
  private heldResponses: (() => void)[] = [];

  readonly deliver: NetworkDelivery = async ({ method, path, status }) => {
    if (method === 'GET' || !this.call || !path.split('?')[0].endsWith(this.call)) return 'whole';
    if (status < 300) this.executedCount += 1;
    await new Promise<void>((arrive) => this.heldResponses.push(arrive));
    return 'whole';
  };

  pause(call: string) {
    this.call = call;
    this.executedCount = 0;
  }

  /** Lets responses to new requests through. Those that are held back have to wait for `release`. */
  stopPausing() {
    this.call = undefined;
  }

  release() {
    this.stopPausing();
    for (const arrive of this.heldResponses.splice(0)) arrive();
  }
}

import { isApiPath } from 'backend/serveWebApp';
import type { Call, NetworkDelivery } from '../phone/device';
import type { Random } from './random';

const SLOWEST_MS = 3000;
const LOSS_RATE = 0.1;

export interface Write extends Call {
  at: number;
  /** The backend has executed the write, but the app didn't get the response. */
  isLost: boolean;
}

/**
 * Simulates a slow, unreliable connection. One in ten responses is cut off or lost, after the backend has executed the
 * request.
 */
export class BadNetwork {
  isBad = false;
  readonly writes: Write[] = [];

  constructor(private readonly random: Random) {}

  readonly deliver: NetworkDelivery = async (call, clock) => {
    if (!isApiPath(call.path.split('?')[0])) return 'whole';
    const [wait, isUnlucky] = [this.random.next() * SLOWEST_MS, this.random.chance(LOSS_RATE)];
    const isLost = this.isBad && isUnlucky;
    if (call.method !== 'GET') this.writes.push({ ...call, at: clock.now, isLost });
    if (this.isBad) await new Promise<void>((arrive) => clock.after(wait, arrive));
    if (!isLost) return 'whole';
    if (this.random.chance(0.5)) return 'cut';
    throw new Error('Connection reset');
  };
}

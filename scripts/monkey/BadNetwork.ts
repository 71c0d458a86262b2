import { isCall } from 'backend/site';
import type { Call, Line } from '../phone/device';
import type { Random } from './random';

const SLOWEST_MS = 3000;
const LOST = 0.1;

export interface Write extends Call {
  at: number;
  /** The mall did its work, and the app never heard of it. */
  isLost: boolean;
}

/** Answers come late, and one in ten is cut or lost after the mall has done its work. */
export class BadNetwork {
  isBad = false;
  readonly writes: Write[] = [];

  constructor(private readonly random: Random) {}

  readonly carry: Line = async (call, clock) => {
    if (!isCall(call.path.split('?')[0])) return 'whole';
    const [wait, isUnlucky] = [this.random.next() * SLOWEST_MS, this.random.chance(LOST)];
    const isLost = this.isBad && isUnlucky;
    if (call.method !== 'GET') this.writes.push({ ...call, at: clock.now, isLost });
    if (this.isBad) await new Promise<void>((arrive) => clock.after(wait, arrive));
    if (!isLost) return 'whole';
    if (this.random.chance(0.5)) return 'cut';
    throw new Error('Connection reset');
  };
}

import type { Id } from 'app/core/id';

export interface Prize {
  id: number;
  /** Without a name nothing is won. */
  name?: string;
  image?: string;
}

export interface LotteryPromotion {
  lottery?: { prizes?: Prize[] };
}

/** What a winner is asked for. */
export const ReceiveType = { mobile: 1, email: 2, address: 3, name: 4 } as const;

export interface LotteryDrawResult {
  /** The prize drawn; missing when there was none to draw. */
  id?: number;
  /** 1 and 0 win; with 0 the prize has to be sent. */
  type?: number | string;
  name?: string;
  image?: string;
  /** How the prize is handed over. */
  receiveDesc?: string;
  receiveTypes?: number[];
}

export interface DrawnPrizeRecord {
  userName?: string;
  prizeName?: string;
  createdAt?: number;
}

/** Where a prize goes; what wasn't asked for is empty. */
export interface PrizeReceiver {
  receiveUserName: string;
  mobile: string;
  email: string;
  detail: string;
}

export interface PrizeClaim {
  promotionId: Id;
  params: PrizeReceiver;
}

/** How a draw ended; nothing for an answer that says neither. */
export function getDrawOutcome({ type }: LotteryDrawResult): 'success' | 'fail' | undefined {
  if (type === undefined) return undefined;
  if ([0, 1].includes(Number(type))) return 'success';
  return [-1, -2].includes(Number(type)) ? 'fail' : undefined;
}

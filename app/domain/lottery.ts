import type { Id } from 'app/core/id';

export interface Prize {
  id: number;
  /** Undefined for a field of the prize board that wins nothing. */
  name?: string;
  image?: string;
}

export interface LotteryPromotion {
  lottery?: { prizes?: Prize[] };
}

/**
 * Contact details that a winner may have to enter. The response to a draw lists the required ones in `receiveTypes`.
 */
export const ReceiveType = { mobile: 1, email: 2, address: 3, name: 4 } as const;

export interface LotteryDrawResult {
  /** ID of the prize; undefined if there was none left. */
  id?: number;
  /** 1 and 0: won, -1 and -2: not won. For 0, the prize must be shipped. */
  type?: number | string;
  name?: string;
  image?: string;
  /** Instructions for receiving the prize. */
  receiveDesc?: string;
  receiveTypes?: number[];
}

export interface DrawnPrizeRecord {
  userName?: string;
  prizeName?: string;
  createdAt?: number;
}

/** Contact details of the winner. Fields that weren't asked for are empty. */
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

/** The outcome of a draw; undefined if the response has no known type. */
export function getDrawOutcome({ type }: LotteryDrawResult): 'success' | 'fail' | undefined {
  if (type === undefined) return undefined;
  if ([0, 1].includes(Number(type))) return 'success';
  return [-1, -2].includes(Number(type)) ? 'fail' : undefined;
}

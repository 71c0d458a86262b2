/** A row of a bill; the wallet's screens say what they read of it. */
export type Bill = Record<string, unknown>;

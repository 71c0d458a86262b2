/** How many pieces of which line. */
export type Pieces = Record<number, number>;

export interface Step {
  at: number;
  text: string;
}

/** Merchants also ship without a waybill. */
export interface Parcel {
  id: number;
  /** An order, or what was got for points. */
  orderId: number;
  at: number;
  carrier?: string;
  number?: string;
  pieces: Pieces;
  steps: Step[];
  arrivedAt?: number;
  installation?: Installation;
  remark?: string;
}

export interface Installation {
  /** The day, and the part of it from 1 to 4. */
  appointmentTime: number;
  appointmentRange: number;
  receiveUserName: string;
  mobile: string;
  doneAt?: number;
}

/** How many pieces of which line. */
export type LineQuantities = Record<number, number>;

/** Merchants also ship without a waybill. */
export interface Parcel {
  id: number;
  /** An order, or what was got for points. */
  orderId: number;
  sentAt: number;
  carrier?: string;
  number?: string;
  quantities: LineQuantities;
  arrivedAt?: number;
  installation?: Installation;
  /** What the maker's own logistics say in place of a way. */
  remark?: string;
}

export interface Installation {
  bookedAt: number;
  /** The day, and the part of it: 1 all day, 2 morning, 3 afternoon, 4 evening. */
  appointmentTime: number;
  appointmentRange: number;
  receiveUserName: string;
  mobile: string;
  doneAt?: number;
}

/** The number of pieces by the ID of the order line. */
export type LineQuantities = Record<number, number>;

/** A shipment. Sellers may ship without a tracking number. */
export interface Parcel {
  id: number;
  /** The ID of an order, or of an exchange of points or a gift certificate. */
  orderId: number;
  sentAt: number;
  carrier?: string;
  number?: string;
  quantities: LineQuantities;
  arrivedAt?: number;
  installation?: Installation;
  /** A note that is shown for parcels without tracking, such as those of our own logistics. */
  remark?: string;
}

export interface Installation {
  bookedAt: number;
  /** The day, and the time of day: 1 all day, 2 morning, 3 afternoon, 4 evening. */
  appointmentTime: number;
  appointmentRange: number;
  receiveUserName: string;
  mobile: string;
  doneAt?: number;
}

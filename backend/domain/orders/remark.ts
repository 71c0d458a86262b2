/** An internal note of a shop's staff about an order. The buyer can't see it. */
export interface OrderRemark {
  orderId: number;
  personId: number;
  createdAt: number;
  text: string;
}

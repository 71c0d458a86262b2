/** What a shop's people tell each other about an order; its buyer never sees it. */
export interface OrderRemark {
  orderId: number;
  personId: number;
  createdAt: number;
  text: string;
}

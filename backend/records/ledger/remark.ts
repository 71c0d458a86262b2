/** What a shop's people tell each other about an order; its buyer never sees it. */
export interface Remark {
  orderId: number;
  personId: number;
  at: number;
  text: string;
}

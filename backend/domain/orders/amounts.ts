import type { OrderLine } from './order';

type Priced = Pick<OrderLine, 'price' | 'quantity' | 'cuts' | 'deposit'>;

const sum = (lines: Priced[], amountOf: (line: Priced) => number) =>
  lines.reduce((total, line) => total + amountOf(line), 0);

export const getOriginFee = ({ price, quantity }: Priced) => price * quantity;

/**
 * Returns the amount that the seller gets. The platform's discount isn't subtracted, because the platform pays for it.
 */
export const getFee = (line: Priced) =>
  getOriginFee(line) - line.cuts.item - line.cuts.shop - line.cuts.points + line.cuts.change;

export const getPaidFee = (line: Priced) => getFee(line) - line.cuts.platform;

/** The amounts of an order: the sums of its lines. */
export const getOrderAmounts = ({ lines }: { lines: Priced[] }) => ({
  originFee: sum(lines, getOriginFee),
  fee: sum(lines, getFee),
  paidFee: sum(lines, getPaidFee),
  depositFee: sum(lines, ({ deposit = 0 }) => deposit),
  item: sum(lines, ({ cuts }) => cuts.item),
  shop: sum(lines, ({ cuts }) => cuts.shop),
  platform: sum(lines, ({ cuts }) => cuts.platform),
  points: sum(lines, ({ cuts }) => cuts.points),
  change: sum(lines, ({ cuts }) => cuts.change),
});

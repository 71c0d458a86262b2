import type { ItemRankEntry, TerminalShare, VisitChartPoint } from 'app/records/report';
import { subTerminals } from 'app/records/report/channels';
import type { MallState } from '../state';
import { paidFeeOf } from './book/amounts';
import { progressOf } from './book/progress';
import { type Goods, skuById } from './catalogue';
import { DAY, HOUR, seeded, seededOf } from './seeded';

const BEIJING = 8 * HOUR;

/** Days are counted by the mall's clock on the wall. */
export const dayOf = (at: number) => Math.floor((at + BEIJING) / DAY);
const startOfDay = (day: number) => day * DAY - BEIJING;

export interface Sale {
  at: number;
  /** 1 PC, 3 iOS, 4 Android, 5 H5, 6 mini-program */
  channel: number;
  buyerId: number;
  goods: Goods;
  quantity: number;
  fee: number;
  isPaid: boolean;
}

/** Thousandths of a day's visitors in each hour. */
const HOURS = [12, 8, 5, 4, 4, 8, 18, 32, 46, 56, 60, 58, 52, 46, 46, 48, 50, 54, 60, 74, 86, 78, 60, 35];

const forSale = ({ catalogue }: MallState) =>
  [...catalogue.values()].filter(({ item }) => item.type === 1 && item.status === 1 && item.shopId === 1);

/** What people buy of whom nothing else is known; they make the mall's days full. */
function passersBy(state: MallState, day: number): Sale[] {
  const goods = forSale(state).slice(0, 60);
  return Array.from({ length: seeded(`sales ${day}`, 30, 60) }, (_, place) => {
    const seed = `sale ${day} ${place}`;
    const one = seededOf(seed, goods);
    return {
      at: startOfDay(day) + seeded(`${seed} hour`, 8, 23) * HOUR + seeded(`${seed} minute`, 0, HOUR - 1),
      channel: seededOf(`${seed} channel`, [1, 3, 4, 4, 4, 5, 6]),
      buyerId: -place,
      goods: one,
      quantity: 1,
      fee: one.skus[0].price,
      isPaid: seeded(`${seed} paid`, 1, 10) < 9,
    };
  });
}

const booked = (state: MallState, day: number): Sale[] =>
  state.book.orders
    .filter(({ at }) => dayOf(at) === day)
    .flatMap((order) => {
      const isPaid = progressOf(state, order).paidAt !== undefined;
      return order.lines.map((line) => ({
        at: order.at,
        channel: order.channel,
        buyerId: order.buyerId,
        goods: skuById(state.catalogue, line.skuId).goods,
        quantity: line.quantity,
        fee: paidFeeOf(line),
        isPaid,
      }));
    });

/** All that was sold on a day up to now. */
export const salesOn = (state: MallState, day: number): Sale[] =>
  [...booked(state, day), ...passersBy(state, day)].filter(({ at }) => at <= state.now());

export function tradeOf(sales: Sale[]) {
  const sum = (of: Sale[]) => of.reduce((total, { fee }) => total + fee, 0);
  const paid = sales.filter(({ isPaid }) => isPaid);
  const buyers = new Set(paid.map(({ buyerId }) => buyerId)).size;
  return {
    orderFee: sum(sales),
    orderCount: sales.length,
    payFee: sum(paid),
    payCount: paid.length,
    payFeePerUser: buyers ? Math.floor(sum(paid) / buyers) : 0,
    orderToPayTakeRate: sales.length ? Math.round((paid.length * 10_000) / sales.length) : 0,
  };
}

/** Every figure with its twin of the day before. */
export const besideYesterday = (today: object, yesterday: object) => ({
  ...today,
  ...Object.fromEntries(Object.entries(yesterday).map(([name, value]) => [`${name}Yesterday`, value])),
});

/** Parts of all visitors, and what one looks at. */
const TERMINALS: Record<string, { share: number; depth: number }> = {
  PC: { share: 14, depth: 6 },
  IOS: { share: 24, depth: 8 },
  ANDROID: { share: 38, depth: 7 },
  H5: { share: 24, depth: 3 },
};

const hourText = (hour: number) => `${String(hour).padStart(2, '0')}:00`;

/** Who came in an hour, and how many pages they saw. */
function visitsIn(day: number, hour: number, terminal: string) {
  const { share, depth } = TERMINALS[terminal];
  const visitors = seeded(`visitors ${day}`, 3200, 5200);
  const uv = Math.round(
    (visitors * HOURS[hour] * share * seeded(`${day} ${hour} ${terminal}`, 85, 115)) / 10_000_000,
  );
  return { pv: uv * depth + seeded(`pages ${day} ${hour} ${terminal}`, 0, depth), uv };
}

const PARTS: Record<string, string[]> = {
  ALL: Object.keys(TERMINALS),
  MOBILE: ['IOS', 'ANDROID', 'H5'],
};

/** The hours of a day that are over or run. */
export function visitsByHour({ now }: MallState, day: number): VisitChartPoint[] {
  const hours = dayOf(now()) === day ? Math.floor((now() - startOfDay(day)) / HOUR) + 1 : 24;
  return subTerminals.flatMap((subTerminal) =>
    Array.from({ length: hours }, (_, hour) => {
      const visits = (PARTS[subTerminal] ?? [subTerminal]).map((part) => visitsIn(day, hour, part));
      return {
        showTime: hourText(hour),
        subTerminal,
        pv: visits.reduce((sum, { pv }) => sum + pv, 0),
        uv: visits.reduce((sum, { uv }) => sum + uv, 0),
      };
    }),
  );
}

/** The same, each hour with all before it. */
export function visitsSoFar(points: VisitChartPoint[]): VisitChartPoint[] {
  const sums = new Map<string, { pv: number; uv: number }>();
  return points.map((point) => {
    const { pv, uv } = sums.get(point.subTerminal) ?? { pv: 0, uv: 0 };
    const sum = { pv: pv + point.pv, uv: uv + point.uv };
    sums.set(point.subTerminal, sum);
    return { ...point, ...sum };
  });
}

export const totalOf = (points: VisitChartPoint[], subTerminal: string) =>
  visitsSoFar(points.filter((point) => point.subTerminal === subTerminal)).at(-1) ?? { pv: 0, uv: 0 };

const rate = (part: number, whole: number) => (whole ? Math.round((part * 10_000) / whole) : 0);

export function terminalShares(points: VisitChartPoint[]): TerminalShare[] {
  const all = totalOf(points, 'ALL');
  return Object.keys(TERMINALS).map((terminal) => {
    const { pv, uv } = totalOf(points, terminal);
    return { terminal, subTerminal: terminal, pvRate: rate(pv, all.pv), uvRate: rate(uv, all.uv) };
  });
}

/** How each terminal stands beside yesterday. */
export const overview = (today: VisitChartPoint[], yesterday: VisitChartPoint[]) =>
  subTerminals.map((subTerminal) => {
    const hours = today.filter((point) => point.subTerminal === subTerminal).length;
    const now = totalOf(today, subTerminal);
    const whole = totalOf(yesterday, subTerminal);
    const then = totalOf(
      yesterday.filter(({ showTime }) => showTime <= hourText(hours - 1)),
      subTerminal,
    );
    return {
      subTerminal,
      ...besideYesterday({ pv: now.pv, uv: now.uv }, { pv: whole.pv, uv: whole.uv }),
      pvCurrentRate: rate(now.pv - then.pv, then.pv),
      uvCurrentRate: rate(now.uv - then.uv, then.uv),
      pvRate: rate(now.pv, whole.pv),
      uvRate: rate(now.uv, whole.uv),
    };
  });

type Counted = Record<'fee' | 'quantity' | 'pv' | 'uv', number>;
export type RankedBy = keyof Counted | 'carts';

const RANKED = 20;

/** The leading goods of today, counted in one way. */
export function ranking(state: MallState, day: number, by: RankedBy): ItemRankEntry[] {
  const countedOn = (sales: Sale[], { item }: Goods): Counted => {
    const sold = sales.filter(({ goods, isPaid }) => isPaid && goods.item.id === item.id);
    const quantity = sold.reduce((sum, one) => sum + one.quantity, 0);
    const uv = quantity * 9 + seeded(`interest ${day} ${item.id}`, 4, 60);
    return {
      fee: sold.reduce((sum, { fee }) => sum + fee, 0),
      quantity: by === 'carts' ? quantity * 3 + seeded(`carts ${day} ${item.id}`, 0, 12) : quantity,
      uv,
      pv: uv * 3 + seeded(`looks ${day} ${item.id}`, 0, 20),
    };
  };
  const [today, yesterday] = [salesOn(state, day), salesOn(state, day - 1)];
  const field = by === 'carts' ? 'quantity' : by;
  return forSale(state)
    .map((goods) => ({ goods, counted: countedOn(today, goods) }))
    .filter(({ counted }) => counted[field] > 0)
    .sort((one, other) => other.counted[field] - one.counted[field])
    .slice(0, RANKED)
    .map(({ goods, counted }) => ({
      mainImage: goods.item.mainImage,
      name: goods.item.name,
      specification: goods.listing.model,
      ...besideYesterday(counted, countedOn(yesterday, goods)),
    }));
}

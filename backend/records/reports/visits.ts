/*
 * Makes up the mall's visitor figures by hour and terminal, and derives totals, shares and
 * comparisons from them. The points of visitsByHour feed everything else: visitsSoFar turns them
 * into running sums, totalOf takes the last of these, and terminalShares and overview build on
 * totalOf. Rates are whole numbers in ten-thousandths.
 */
import type { TerminalShare, VisitChartPoint } from 'app/records/report';
import { subTerminals } from 'app/records/report/channels';
import type { MallState } from '../../state';
import { HOUR, seeded } from '../seeded';
import { besideYesterday, dayOf, startOfDay } from './days';

type Visits = Required<VisitChartPoint>;

/** Thousandths of a day's visitors in each hour. Nobody comes at four. */
const HOURS = [12, 8, 5, 4, 0, 8, 18, 32, 46, 56, 60, 58, 52, 46, 46, 48, 50, 54, 60, 74, 86, 78, 60, 35];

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
  // The divisor undoes three scales: thousandths for the hour, percent for the share and percent
  // for the seeded factor. With 4000 visitors, the hour 20 (86), PC (14) and a factor of 100 this
  // gives 48.16, so 48.
  const uv = Math.round(
    (visitors * HOURS[hour] * share * seeded(`${day} ${hour} ${terminal}`, 85, 115)) / 10_000_000,
  );
  // An hour without visitors must have no pages either, so a uv of 0 skips the seeded extra.
  return { pv: uv && uv * depth + seeded(`pages ${day} ${hour} ${terminal}`, 0, depth), uv };
}

const PARTS: Record<string, string[]> = {
  ALL: Object.keys(TERMINALS),
  MOBILE: ['IOS', 'ANDROID', 'H5'],
};

/** The hours of a day that are over or run. */
export function visitsByHour({ now }: MallState, day: number): Visits[] {
  // The running hour counts too: at 09:30 there are 10 points, from 00:00 to 09:00.
  const hours = dayOf(now()) === day ? Math.floor((now() - startOfDay(day)) / HOUR) + 1 : 24;
  return subTerminals.flatMap((subTerminal) =>
    Array.from({ length: hours }, (_, hour) => {
      // A name without an entry in PARTS stands for itself and must then be a key of TERMINALS.
      // Sums are made from the same parts, so ALL agrees with its terminals.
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
export function visitsSoFar(points: Visits[]): Visits[] {
  // One running sum per sub-terminal: their points may be interleaved, but those of one must come
  // in order of time.
  const sums = new Map<string, { pv: number; uv: number }>();
  return points.map((point) => {
    const { pv, uv } = sums.get(point.subTerminal) ?? { pv: 0, uv: 0 };
    const sum = { pv: pv + point.pv, uv: uv + point.uv };
    sums.set(point.subTerminal, sum);
    return { ...point, ...sum };
  });
}

/**
 * The last running sum is the total; without a matching point it is zero.
 */
export const totalOf = (points: Visits[], subTerminal: string) =>
  visitsSoFar(points.filter((point) => point.subTerminal === subTerminal)).at(-1) ?? { pv: 0, uv: 0 };

const rate = (part: number, whole: number) => (whole ? Math.round((part * 10_000) / whole) : 0);

export function terminalShares(points: Visits[]): TerminalShare[] {
  const all = totalOf(points, 'ALL');
  return Object.keys(TERMINALS).map((terminal) => {
    const { pv, uv } = totalOf(points, terminal);
    return { terminal, subTerminal: terminal, pvRate: rate(pv, all.pv), uvRate: rate(uv, all.uv) };
  });
}

/** How each terminal stands beside yesterday. */
export const overview = (today: Visits[], yesterday: Visits[]) =>
  subTerminals.map((subTerminal) => {
    const hours = today.filter((point) => point.subTerminal === subTerminal).length;
    const now = totalOf(today, subTerminal);
    const whole = totalOf(yesterday, subTerminal);
    // Yesterday is cut at today's latest hour for a fair comparison. With 10 points today it keeps
    // those up to "09:00"; comparing as text works because hours are padded to two digits.
    const then = totalOf(
      yesterday.filter(({ showTime }) => showTime <= hourText(hours - 1)),
      subTerminal,
    );
    // The current rates are the change against the same hours, so 120 after 100 gives 2000 and a
    // drop is negative. The other two set today against the whole of yesterday.
    return {
      subTerminal,
      ...besideYesterday({ pv: now.pv, uv: now.uv }, { pv: whole.pv, uv: whole.uv }),
      pvCurrentRate: rate(now.pv - then.pv, then.pv),
      uvCurrentRate: rate(now.uv - then.uv, then.uv),
      pvRate: rate(now.pv, whole.pv),
      uvRate: rate(now.uv, whole.uv),
    };
  });

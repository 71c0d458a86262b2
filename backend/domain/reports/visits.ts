import type { TerminalShare, VisitChartPoint } from 'app/domain/report';
import { subTerminals } from 'app/domain/report/channels';
import type { BackendState } from '../../state';
import { HOUR, seededNumber } from '../seededRandom';
import { getDayStart, toDayNumber, withYesterday } from './days';

type Visits = Required<VisitChartPoint>;

/**
 * The share of each hour in a day's visitors, in thousandths. It is 0 at four o'clock, to test hours without visitors.
 */
const VISITORS_BY_HOUR = [
  12, 8, 5, 4, 0, 8, 18, 32, 46, 56, 60, 58, 52, 46, 46, 48, 50, 54, 60, 74, 86, 78, 60, 35,
];

/** `share`: percentage of all visitors; `depth`: pages that each of them opens. */
const TERMINALS: Record<string, { share: number; depth: number }> = {
  PC: { share: 14, depth: 6 },
  IOS: { share: 24, depth: 8 },
  ANDROID: { share: 38, depth: 7 },
  H5: { share: 24, depth: 3 },
};

const formatHour = (hour: number) => `${String(hour).padStart(2, '0')}:00`;

/** The visitors (`uv`) and page views (`pv`) of one hour. */
function getVisits(day: number, hour: number, terminal: string) {
  const { share, depth } = TERMINALS[terminal];
  const visitors = seededNumber(`visitors ${day}`, 3200, 5200);
  const uv = Math.round(
    (visitors * VISITORS_BY_HOUR[hour] * share * seededNumber(`${day} ${hour} ${terminal}`, 85, 115)) /
      10_000_000,
  );
  return { pv: uv && uv * depth + seededNumber(`pages ${day} ${hour} ${terminal}`, 0, depth), uv };
}

const TERMINALS_BY_GROUP: Record<string, string[]> = {
  ALL: Object.keys(TERMINALS),
  MOBILE: ['IOS', 'ANDROID', 'H5'],
};

/** The visits of each hour. Today's list ends with the current hour. */
export function getVisitsByHour({ now }: BackendState, day: number): Visits[] {
  const hours = toDayNumber(now()) === day ? Math.floor((now() - getDayStart(day)) / HOUR) + 1 : 24;
  return subTerminals.flatMap((subTerminal) =>
    Array.from({ length: hours }, (_, hour) => {
      const visits = (TERMINALS_BY_GROUP[subTerminal] ?? [subTerminal]).map((part) =>
        getVisits(day, hour, part),
      );
      return {
        showTime: formatHour(hour),
        subTerminal,
        pv: visits.reduce((sum, { pv }) => sum + pv, 0),
        uv: visits.reduce((sum, { uv }) => sum + uv, 0),
      };
    }),
  );
}

/** Adds up the visits, so that each hour includes all hours before it. */
export function getCumulativeVisits(points: Visits[]): Visits[] {
  const sums = new Map<string, { pv: number; uv: number }>();
  return points.map((point) => {
    const { pv, uv } = sums.get(point.subTerminal) ?? { pv: 0, uv: 0 };
    const sum = { pv: pv + point.pv, uv: uv + point.uv };
    sums.set(point.subTerminal, sum);
    return { ...point, ...sum };
  });
}

export const getTotalVisits = (points: Visits[], subTerminal: string) =>
  getCumulativeVisits(points.filter((point) => point.subTerminal === subTerminal)).at(-1) ?? { pv: 0, uv: 0 };

const getRate = (part: number, whole: number) => (whole ? Math.round((part * 10_000) / whole) : 0);

export function getTerminalShares(points: Visits[]): TerminalShare[] {
  const all = getTotalVisits(points, 'ALL');
  return Object.keys(TERMINALS).map((terminal) => {
    const { pv, uv } = getTotalVisits(points, terminal);
    return { terminal, subTerminal: terminal, pvRate: getRate(pv, all.pv), uvRate: getRate(uv, all.uv) };
  });
}

/** Compares today's visits on each terminal with yesterday's. */
export const compareVisits = (today: Visits[], yesterday: Visits[]) =>
  subTerminals.map((subTerminal) => {
    const hours = today.filter((point) => point.subTerminal === subTerminal).length;
    const now = getTotalVisits(today, subTerminal);
    const whole = getTotalVisits(yesterday, subTerminal);
    const then = getTotalVisits(
      yesterday.filter(({ showTime }) => showTime <= formatHour(hours - 1)),
      subTerminal,
    );
    return {
      subTerminal,
      ...withYesterday({ pv: now.pv, uv: now.uv }, { pv: whole.pv, uv: whole.uv }),
      pvCurrentRate: getRate(now.pv - then.pv, then.pv),
      uvCurrentRate: getRate(now.uv - then.uv, then.uv),
      pvRate: getRate(now.pv, whole.pv),
      uvRate: getRate(now.uv, whole.uv),
    };
  });

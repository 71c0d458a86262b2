/*
 * Serves daily sales and traffic figures, several of them set against the day before. Each route
 * is registered through report, which checks access, turns the current time into a day number and
 * merges the route's own object into the answer. The routes themselves pick days and pass the
 * results of the domain functions on, so they keep no state. Days are whole numbers here, which
 * makes today - 1 yesterday.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { formatDateTime, parseDate } from '../domain/beijingTime';
import { toDayNumber, withYesterday } from '../domain/reports/days';
import { type RankingMetric, rankItems } from '../domain/reports/rankItems';
import { getSalesOnDay, summarizeSales } from '../domain/reports/sales';
import {
  compareVisits,
  getCumulativeVisits,
  getTerminalShares,
  getTotalVisits,
  getVisitsByHour,
} from '../domain/reports/visits';
import { HttpError } from '../httpError';
import { flag, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

/** The channels that are counted in each row of the sales report. Row 2 combines all mobile channels. */
const CHANNELS: Record<number, number[]> = {
  0: [1, 3, 4, 5, 6],
  1: [1],
  2: [3, 4, 5, 6],
  3: [3],
  4: [4],
  5: [5],
  6: [6],
};

/**
 * The keys are the ends of the URLs, and the values name the figure to rank by.
 */
const RANKINGS: Record<string, RankingMetric> = {
  'sale/fee': 'fee',
  'sale/quantity': 'quantity',
  'add/cart': 'carts',
  'visit/pv': 'pv',
  'visit/uv': 'uv',
};

/** Sales and traffic reports, for users who have access to them. */
export function reportRoutes(app: FastifyInstance) {
  const report = (name: string, make: (today: number, request: FastifyRequest) => object) =>
    app.get(`/api/quorvel/report/app/${name}`, (request) => {
      // The flag is text, so a boolean true would not pass. The check runs on each request before
      // make, so no report is computed for users without access.
      if (requireUser(request).extra.isReportAppUser !== 'true') throw new HttpError(500, '没有权限');
      // The clock is read once, so summaryAt and the day number cannot fall on different sides of
      // midnight.
      const now = app.state.now();
      return { summaryAt: formatDateTime(now), ...make(toDayNumber(now), request) };
    });

  report('main/all', (today) => {
    const figures = (day: number) => {
      const { pv, uv } = getTotalVisits(getVisitsByHour(app.state, day), 'ALL');
      return { ...summarizeSales(getSalesOnDay(app.state, day)), pv, uv };
    };
    return withYesterday(figures(today), figures(today - 1));
  });

  report('trade/analytic', (today) => {
    const [sales, before] = [getSalesOnDay(app.state, today), getSalesOnDay(app.state, today - 1)];
    // Integer-like keys come out in ascending order, so the rows run from 0 to 6. Rows overlap: a
    // sale on channel 4 counts in rows 0, 2 and 4, so adding up the rows would count it three
    // times.
    const data = Object.entries(CHANNELS).map(([channel, counted]) => {
      const of = (all: typeof sales) => summarizeSales(all.filter((sale) => counted.includes(sale.channel)));
      return { channel: Number(channel), ...withYesterday(of(sales), of(before)) };
    });
    return { data };
  });

  for (const [name, by] of Object.entries(RANKINGS))
    report(`item/top/lists/${name}`, (today) => ({ data: rankItems(app.state, today, by) }));

  const CACHE = { cache: optional(flag) };
  report('visit/analytic', (today, request) => {
    // Parsed for validation only; the cache flag does not change the figures.
    parseFields(request.query, CACHE);
    return { data: compareVisits(getVisitsByHour(app.state, today), getVisitsByHour(app.state, today - 1)) };
  });
  report('visit/trend/chart', (today, request) => {
    const { dateCompared } = parseFields(request.query, { ...CACHE, dateCompared: optional(text) });
    // A missing or empty dateCompared falls back to yesterday.
    const compared = dateCompared ? toDayNumber(parseDate(dateCompared)) : today - 1;
    return { data: getVisitsByHour(app.state, today), compared: getVisitsByHour(app.state, compared) };
  });
  report('visit/sum/trend/chart', (today, request) => {
    parseFields(request.query, CACHE);
    return { data: getCumulativeVisits(getVisitsByHour(app.state, today)) };
  });
  report('visit/terminal/pie/chart', (today, request) => {
    parseFields(request.query, CACHE);
    return { data: getTerminalShares(getVisitsByHour(app.state, today)) };
  });
}

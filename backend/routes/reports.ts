import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, flag, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { besideYesterday, dayOf } from '../records/reports/days';
import { type RankedBy, ranking } from '../records/reports/ranking';
import { salesOn, tradeOf } from '../records/reports/sales';
import { overview, terminalShares, totalOf, visitsByHour, visitsSoFar } from '../records/reports/visits';
import { beginningOf, wallTime } from '../records/wallClock';
import { member } from '../session';

/** What each row of sales counts; 2 is every mobile channel. */
const CHANNELS: Record<number, number[]> = {
  0: [1, 3, 4, 5, 6],
  1: [1],
  2: [3, 4, 5, 6],
  3: [3],
  4: [4],
  5: [5],
  6: [6],
};

const RANKINGS: Record<string, RankedBy> = {
  'sale/fee': 'fee',
  'sale/quantity': 'quantity',
  'add/cart': 'carts',
  'visit/pv': 'pv',
  'visit/uv': 'uv',
};

/** The mall's reports, for those who may read them. */
export function reportCalls(app: FastifyInstance) {
  const report = (name: string, make: (today: number, request: FastifyRequest) => object) =>
    app.get(`/api/quorvel/report/app/${name}`, (request) => {
      if (member(request).extra.isReportAppUser !== 'true') throw new HttpError(500, '没有权限');
      const now = app.state.now();
      return { summaryAt: wallTime(now), ...make(dayOf(now), request) };
    });

  report('main/all', (today) => {
    const figures = (day: number) => {
      const { pv, uv } = totalOf(visitsByHour(app.state, day), 'ALL');
      return { ...tradeOf(salesOn(app.state, day)), pv, uv };
    };
    return besideYesterday(figures(today), figures(today - 1));
  });

  report('trade/analytic', (today) => {
    const [sales, before] = [salesOn(app.state, today), salesOn(app.state, today - 1)];
    const data = Object.entries(CHANNELS).map(([channel, counted]) => {
      const of = (all: typeof sales) => tradeOf(all.filter((sale) => counted.includes(sale.channel)));
      return { channel: Number(channel), ...besideYesterday(of(sales), of(before)) };
    });
    return { data };
  });

  for (const [name, by] of Object.entries(RANKINGS))
    report(`item/top/lists/${name}`, (today) => ({ data: ranking(app.state, today, by) }));

  const CACHE = { cache: optional(flag) };
  report('visit/analytic', (today, request) => {
    fields(request.query, CACHE);
    return { data: overview(visitsByHour(app.state, today), visitsByHour(app.state, today - 1)) };
  });
  report('visit/trend/chart', (today, request) => {
    const { dateCompared } = fields(request.query, { ...CACHE, dateCompared: optional(text) });
    const compared = dateCompared ? dayOf(beginningOf(dateCompared)) : today - 1;
    return { data: visitsByHour(app.state, today), compared: visitsByHour(app.state, compared) };
  });
  report('visit/sum/trend/chart', (today, request) => {
    fields(request.query, CACHE);
    return { data: visitsSoFar(visitsByHour(app.state, today)) };
  });
  report('visit/terminal/pie/chart', (today, request) => {
    fields(request.query, CACHE);
    return { data: terminalShares(visitsByHour(app.state, today)) };
  });
}

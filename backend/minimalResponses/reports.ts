/*
 * Reduces the sales and traffic reports, most of which are tables of figures next to those of the
 * day before. `withYesterday` expands the field names, `report` and `ranking` turn them into
 * transforms, and the table assigns these to endpoints. The trend charts have their own shape with
 * two series.
 */
import { arrayOf, pickFields, type Transform } from './transforms';

/**
 * Appends a second copy of the names, each with the suffix: `'pv uv'` becomes `'pv uv pvYesterday
 * uvYesterday'`. In the replacement, `$&` stands for the whole matched name.
 */
const withYesterday = (names: string) => `${names} ${names.replace(/\w+/g, '$&Yesterday')}`;

/** Omits `data` if the report has no rows. */
const report = (names: string) => {
  const rows = arrayOf(pickFields(names));
  // `data` must be an array here, since null would throw on `length`.
  return pickFields('summaryAt', { data: (data) => ((data as unknown[]).length ? rows(data) : undefined) });
};
const ranking = (figure: string) => report(`mainImage name specification ${withYesterday(figure)}`);
/**
 * Also omits null and an empty string, but keeps the text `'0'`, which is truthy.
 */
const omitZero: Transform = (figure) => figure || undefined;
const hours = arrayOf(pickFields('showTime subTerminal', { pv: omitZero, uv: omitZero }));
const chart = pickFields('summaryAt', { data: hours, compared: hours });

/** Endpoints for the sales and traffic reports. */
export const reports: Record<string, Transform> = {
  'GET /api/quorvel/report/app/main/all': pickFields(
    `summaryAt payFee payCount ${withYesterday('orderFee orderCount payFeePerUser orderToPayTakeRate pv uv')}`,
  ),
  'GET /api/quorvel/report/app/trade/analytic': report(
    `channel ${withYesterday('orderFee orderCount payFee payCount orderToPayTakeRate')}`,
  ),
  'GET /api/quorvel/report/app/item/top/lists/sale/fee': ranking('fee'),
  'GET /api/quorvel/report/app/item/top/lists/sale/quantity': ranking('quantity'),
  'GET /api/quorvel/report/app/item/top/lists/add/cart': ranking('quantity'),
  'GET /api/quorvel/report/app/item/top/lists/visit/pv': ranking('pv'),
  'GET /api/quorvel/report/app/item/top/lists/visit/uv': ranking('uv'),
  'GET /api/quorvel/report/app/visit/analytic': report(
    `subTerminal ${withYesterday('pv uv')} pvCurrentRate uvCurrentRate pvRate uvRate`,
  ),
  'GET /api/quorvel/report/app/visit/trend/chart': chart,
  'GET /api/quorvel/report/app/visit/sum/trend/chart': chart,
  'GET /api/quorvel/report/app/visit/terminal/pie/chart': report('terminal subTerminal pvRate uvRate'),
};

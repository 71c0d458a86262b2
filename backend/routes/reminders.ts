/*
 * Stores customers' reminders for arrivals and price drops: both routes parse the body, look up
 * the SKU and push the result onto the one list app.state.reminders, where a price or a region
 * tells the two kinds apart.
 */
import type { FastifyInstance } from 'fastify';
import { findSku } from '../domain/catalog/catalog';
import { HttpError } from '../httpError';
import { type FieldParser, integer, nonEmptyText, optional, parseFields, text } from '../parseFields';

const mobile: FieldParser<string> = (value, name) => {
  const number = text(value, name);
  // Eleven digits starting with 1; the anchors reject longer texts, spaces and country codes.
  if (!/^1\d{10}$/.test(number)) throw new HttpError(400, '请输入正确的手机号');
  return number;
};

const SUBJECT = { itemId: integer, itemName: nonEmptyText, skuId: integer, mobile, email: optional(text) };

export function reminderRoutes(app: FastifyInstance) {
  app.post('/api/quorvel/subscribe/arrival', (request) => {
    const reminder = parseFields(request.body, {
      ...SUBJECT,
      provinceId: integer,
      provinceName: nonEmptyText,
      cityId: optional(integer),
      cityName: optional(text),
      regionId: integer,
      regionName: nonEmptyText,
    });
    // The result is not used; the lookup comes first so that an error thrown for the SKU keeps the
    // reminder off the list.
    findSku(app.state.catalog, reminder.skuId);
    app.state.reminders.push(reminder);
    return true;
  });

  app.post('/api/quorvel/subscribe/reduce', (request) => {
    const reminder = parseFields(request.body, { ...SUBJECT, price: integer });
    const { sku } = findSku(app.state.catalog, reminder.skuId);
    // With sku.price at 5000, wishes from 1 to 5000 pass, while 0 and 5001 get the 400.
    if (reminder.price <= 0 || reminder.price > sku.price) throw new HttpError(400, '期望价格须低于当前价格');
    app.state.reminders.push(reminder);
    return true;
  });
}

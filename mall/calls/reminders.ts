import type { FastifyInstance } from 'fastify';
import { fields, filled, optional, type Reader, text, whole } from '../fields';
import { skuById } from '../records/catalogue';
import { Refusal } from '../refusal';

const mobile: Reader<string> = (value, name) => {
  const number = text(value, name);
  if (!/^1\d{10}$/.test(number)) throw new Refusal(400, '请输入正确的手机号');
  return number;
};

const SUBJECT = { itemId: whole, itemName: filled, skuId: whole, mobile, email: optional(text) };

export function reminderCalls(app: FastifyInstance) {
  app.post('/api/quorvel/subscribe/arrival', (request) => {
    const reminder = fields(request.body, {
      ...SUBJECT,
      provinceId: whole,
      provinceName: filled,
      cityId: optional(whole),
      cityName: optional(text),
      regionId: whole,
      regionName: filled,
    });
    skuById(app.state.catalogue, reminder.skuId);
    app.state.reminders.push(reminder);
    return true;
  });

  app.post('/api/quorvel/subscribe/reduce', (request) => {
    const reminder = fields(request.body, { ...SUBJECT, price: whole });
    const { sku } = skuById(app.state.catalogue, reminder.skuId);
    if (reminder.price <= 0 || reminder.price > sku.price) throw new Refusal(400, '期望价格须低于当前价格');
    app.state.reminders.push(reminder);
    return true;
  });
}

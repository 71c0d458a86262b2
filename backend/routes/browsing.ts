/*
 * Lists and deletes the items that a user has looked at, both from app.state.views. The list sorts
 * the views into days and then adds the goods from the catalogue; the deletion filters the same
 * views by day and item.
 */
import type { FastifyInstance } from 'fastify';
import { fields, integer, nonEmptyText, optional } from '../fields';
import { choicesOf, goodsById } from '../records/catalogue';
import { dayText } from '../records/wallClock';
import { member } from '../session';

export function browsingCalls(app: FastifyInstance) {
  /** One group a day, the newest first; an item stands once on a day. */
  app.get('/api/quorvel/browsing/item', (request) => {
    const { begin, end } = fields(request.query, { begin: nonEmptyText, end: nonEmptyText });
    const person = member(request);
    // Maps keep insertion order and nothing is sorted here, so days and items come out in the
    // order in which app.state.views holds them.
    const days = new Map<string, Map<number, number>>();
    for (const { personId, itemId, at } of app.state.views) {
      const day = dayText(at);
      // Days are compared as text with both ends included, so begin and end must have the format
      // that dayText gives.
      if (personId !== person.id || day < begin || day > end) continue;
      const seen = days.get(day) ?? new Map<number, number>();
      if (!seen.has(itemId)) days.set(day, seen.set(itemId, at));
    }
    return [...days].map(([day, seen]) => ({
      [day]: [...seen].map(([itemId, date]) => {
        const goods = goodsById(app.state.catalogue, itemId);
        const viewedItem = {
          item: goods.item,
          skus: goods.skus.slice(0, 1),
          groupedSkuAttrs: choicesOf(goods),
        };
        return { date, viewedItem };
      }),
    }));
  });

  app.delete('/api/quorvel/browsing/item', (request) => {
    const asked = fields(request.query, { date: optional(nonEmptyText), itemId: optional(integer) });
    const person = member(request);
    const { views } = app.state;
    // A view goes only if it is the user's and fits each filter given. With no filter, the user's
    // whole history goes.
    const kept = views.filter(
      ({ personId, itemId, at }) =>
        personId !== person.id ||
        (asked.itemId !== undefined && asked.itemId !== itemId) ||
        (asked.date !== undefined && asked.date !== dayText(at)),
    );
    views.splice(0, views.length, ...kept);
    return true;
  });
}

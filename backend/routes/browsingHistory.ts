/*
 * Returns a user's browsing history by day and deletes parts of it, working on
 * app.state.itemViews. Both endpoints turn the time of a view into a day with formatDate, so a day
 * shown in the list can be sent back as the date to delete.
 */
import type { FastifyInstance } from 'fastify';
import { formatDate } from '../domain/beijingTime';
import { findGoods, getSkuChoices } from '../domain/catalog/catalog';
import { integer, nonEmptyText, optional, parseFields } from '../parseFields';
import { requireUser } from '../session';

export function browsingHistoryRoutes(app: FastifyInstance) {
  /** Groups the opened items by day, newest first. Each item is listed once per day. */
  app.get('/api/quorvel/browsing/item', (request) => {
    const { begin, end } = parseFields(request.query, { begin: nonEmptyText, end: nonEmptyText });
    const person = requireUser(request);
    const days = new Map<string, Map<number, number>>();
    for (const { personId, itemId, at } of app.state.itemViews) {
      const day = formatDate(at);
      if (personId !== person.id || day < begin || day > end) continue;
      const seen = days.get(day) ?? new Map<number, number>();
      // The first view met for an item on a day sets its date; later ones are skipped. Map.set
      // returns the map, so this one call adds the item and also stores a newly made day.
      if (!seen.has(itemId)) days.set(day, seen.set(itemId, at));
    }
    return [...days].map(([day, seen]) => ({
      [day]: [...seen].map(([itemId, date]) => {
        const goods = findGoods(app.state.catalog, itemId);
        const viewedItem = {
          item: goods.item,
          skus: goods.skus.slice(0, 1),
          groupedSkuAttrs: getSkuChoices(goods),
        };
        return { date, viewedItem };
      }),
    }));
  });

  app.delete('/api/quorvel/browsing/item', (request) => {
    const query = parseFields(request.query, { date: optional(nonEmptyText), itemId: optional(integer) });
    const person = requireUser(request);
    const { itemViews } = app.state;
    const remaining = itemViews.filter(
      ({ personId, itemId, at }) =>
        personId !== person.id ||
        (query.itemId !== undefined && query.itemId !== itemId) ||
        (query.date !== undefined && query.date !== formatDate(at)),
    );
    // Replaces the contents in place, so app.state.itemViews stays the same array for other code
    // that holds it.
    itemViews.splice(0, itemViews.length, ...remaining);
    return true;
  });
}

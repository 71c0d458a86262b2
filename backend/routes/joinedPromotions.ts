/*
 * Shows a signed-in person the promotions they have joined: booked campaigns, booked flash sales
 * and presale orders with a paid deposit. `getBookings` and `getPresaleOrders` supply both the
 * counts and the paged lists, so the numbers match the lists behind them. Rows are built only
 * after paging, for the entries of the requested page. The handlers read the shared state and
 * compute everything on request.
 */
import type { ActivityCounts, ActivityRow, PresaleOrderRow } from 'app/domain/activity';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import type { Person } from '../domain/accounts/people';
import { findGoods } from '../domain/catalog/catalog';
import { getBuyerOrders } from '../domain/orders/findOrders';
import { toOrderDetail } from '../domain/orders/orderDetail';
import { getOrderProgress } from '../domain/orders/progress';
import { type Campaign, getCampaignPrice } from '../domain/promotions/campaigns';
import { PAGE_FIELDS, paginate } from '../pagination';
import { parseFields } from '../parseFields';
import { requireUser } from '../session';

/** The bookings, presales and other promotions that the user takes part in. */
export function joinedPromotionRoutes(app: FastifyInstance) {
  // `bookings` maps a person's id to the time of booking, and the latest booking comes first.
  // `filter` returns a new array, so the sort does not reorder the campaigns in the state.
  const getBookings = (person: Person, type: number) =>
    app.state.campaigns
      .filter(({ promotion, bookings }) => promotion.type === type && bookings.has(person.id))
      .sort((one, other) => (other.bookings.get(person.id) ?? 0) - (one.bookings.get(person.id) ?? 0));
  // Orders that the buyer has deleted stay out, and so do those whose deposit is still unpaid.
  const getPresaleOrders = (person: Person) =>
    getBuyerOrders(app.state, person).filter(
      (order) =>
        order.presale && !order.timestamps.deleted && getOrderProgress(app.state, order).depositPaidAt,
    );

  const rowOf = (campaign: Campaign, person: Person): ActivityRow => {
    const { promotion } = campaign;
    // The first covered item and its first SKU represent the whole campaign in the row.
    const { item, skus } = findGoods(app.state.catalog, Number(campaign.coveredIds[0]));
    // Both lists are JSON text, and the booking list wins if both exist. With neither,
    // `sharebPrice` is undefined and thus missing from the JSON answer.
    const lists = promotion.behaviorParams.skusWithBooking ?? promotion.behaviorParams.skusWithSeckill;
    // The order period in `extra` takes precedence over the period of the promotion itself, each
    // end separately.
    return {
      bookingLog: { itemId: item.id, updatedAt: campaign.bookings.get(person.id) ?? 0 },
      item: { name: item.name, mainImage: item.mainImage },
      sku: skus[0],
      promotionOrderStartAt: promotion.extra.orderStartAt ?? promotion.startAt,
      promotionOrderEndAt: promotion.extra.orderEndAt ?? promotion.endAt,
      promotionPrice: getCampaignPrice(campaign, skus[0]),
      promotionStatus: 2,
      sharebPrice: JSON.parse(lists ?? '[{}]')[0].warmPrice,
    };
  };

  app.get('/api/quorvel/buyer/promotions/count', (request): ActivityCounts => {
    const person = requireUser(request);
    return {
      bookingCount: getBookings(person, PromotionType.booking).length,
      presaleCount: getPresaleOrders(person).length,
      seckillCount: getBookings(person, PromotionType.flashSale).length,
    };
  });

  const LISTS = { 'booking-promotion': PromotionType.booking, 'seckill-promotion': PromotionType.flashSale };
  // Registers one route for each entry. `name` and `type` are new constants in each round, so each
  // handler keeps its own type.
  for (const [name, type] of Object.entries(LISTS))
    app.get(`/api/quorvel/${name}/buyer/page`, (request) => {
      const person = requireUser(request);
      const { data, ...page } = paginate(getBookings(person, type), parseFields(request.query, PAGE_FIELDS));
      return { ...page, data: data.map((campaign) => rowOf(campaign, person)) };
    });

  app.get('/api/quorvel/buyer/presale/orders', (request) => {
    const { data, ...page } = paginate(
      getPresaleOrders(requireUser(request)),
      parseFields(request.query, PAGE_FIELDS),
    );
    const rows = data.map((order): PresaleOrderRow => {
      // Replaces the grouped SKU orders with one flat list: groups of two and one entries become a
      // list of three. The other fields of the order pass through unchanged.
      const { quorvelSkuOrderAndOperationReforms: groups, ...record } = toOrderDetail(app.state, order);
      return {
        ...record,
        skuOrderAndOperations: groups.flatMap(({ skuOrderAndOperations }) => skuOrderAndOperations),
      };
    });
    return { ...page, data: rows };
  });
}

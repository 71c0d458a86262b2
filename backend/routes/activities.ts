/*
 * Serves the lists of bookings, flash sales and presales that a member takes part in, with their
 * counts. Campaigns keep their participants in a map by person ID, while presales are found among
 * the person's own orders. The counts and the pages use the same two helpers, booked and presold,
 * so a number always agrees with the length of its list. Pages are cut first and their rows built
 * afterwards.
 */
import type { ActivityCounts, ActivityRow, PresaleOrderRow } from 'app/records/activity';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { fields } from '../fields';
import { PAGE, pageOf } from '../paging';
import { type Campaign, campaignPrice } from '../records/campaigns';
import { goodsById } from '../records/catalogue';
import { orderRecordOf } from '../records/ledger/orderRecord';
import { ordersOf } from '../records/ledger/ownOrders';
import { progressOf } from '../records/ledger/progress';
import type { Person } from '../records/people';
import { member } from '../session';

/** What somebody takes part in. */
export function activityCalls(app: FastifyInstance) {
  // The map's values are times, sorted so that the latest booking comes first. The filter's own
  // booked is the campaign's map, not this function.
  const booked = (person: Person, type: number) =>
    app.state.campaigns
      .filter(({ promotion, booked }) => promotion.type === type && booked.has(person.id))
      .sort((one, other) => (other.booked.get(person.id) ?? 0) - (one.booked.get(person.id) ?? 0));
  // A presale counts once its deposit is paid, whether or not the rest is, and until the order is
  // deleted.
  const presold = (person: Person) =>
    ordersOf(app.state, person).filter(
      (order) => order.presale && !order.done.deleted && progressOf(app.state, order).depositPaidAt,
    );

  const rowOf = (campaign: Campaign, person: Person): ActivityRow => {
    const { promotion } = campaign;
    // A row shows one item even if the campaign covers several: the first one covered, with its
    // first SKU.
    const { item, skus } = goodsById(app.state.catalogue, Number(campaign.covers[0]));
    // The parameter is JSON text, taken from the booking list or else from the flash sale list.
    // With neither, the fallback of one empty object leaves the price undefined instead of
    // failing.
    const lists = promotion.behaviorParams.skusWithBooking ?? promotion.behaviorParams.skusWithSeckill;
    return {
      bookingLog: { itemId: item.id, updatedAt: campaign.booked.get(person.id) ?? 0 },
      item: { name: item.name, mainImage: item.mainImage },
      sku: skus[0],
      promotionOrderStartAt: promotion.extra.orderStartAt ?? promotion.startAt,
      promotionOrderEndAt: promotion.extra.orderEndAt ?? promotion.endAt,
      promotionPrice: campaignPrice(campaign, skus[0]),
      promotionStatus: 2,
      sharebPrice: JSON.parse(lists ?? '[{}]')[0].warmPrice,
    };
  };

  app.get('/api/quorvel/buyer/promotions/count', (request): ActivityCounts => {
    const person = member(request);
    return {
      bookingCount: booked(person, PromotionType.booking).length,
      presaleCount: presold(person).length,
      seckillCount: booked(person, PromotionType.flashSale).length,
    };
  });

  // The keys become part of the route, so renaming one changes the address that the app calls.
  const LISTS = { 'booking-promotion': PromotionType.booking, 'seckill-promotion': PromotionType.flashSale };
  for (const [name, type] of Object.entries(LISTS))
    app.get(`/api/quorvel/${name}/buyer/page`, (request) => {
      const person = member(request);
      const { data, ...page } = pageOf(booked(person, type), fields(request.query, PAGE));
      return { ...page, data: data.map((campaign) => rowOf(campaign, person)) };
    });

  app.get('/api/quorvel/buyer/presale/orders', (request) => {
    const { data, ...page } = pageOf(presold(member(request)), fields(request.query, PAGE));
    const rows = data.map((order): PresaleOrderRow => {
      // The app wants one flat list here: groups of two and one SKU orders become a list of three.
      const { quorvelSkuOrderAndOperationReforms: groups, ...record } = orderRecordOf(app.state, order);
      return {
        ...record,
        skuOrderAndOperations: groups.flatMap(({ skuOrderAndOperations }) => skuOrderAndOperations),
      };
    });
    return { ...page, data: rows };
  });
}

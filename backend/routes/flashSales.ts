/*
 * Groups the flash sale campaigns into shows, one for each start time, and serves them as a list
 * or as the single show to display now. Both routes run `shows`, which parses the query, narrows
 * the campaigns in the app state and passes each one to `toFlashSaleItem`. The second route
 * therefore takes the same query and depends on the ascending order of the list. The handlers take
 * the time from `app.state.now()`.
 */
import type { SeckillItem, SeckillShow } from 'app/domain/flashSale';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Person } from '../domain/accounts/people';
import { formatTime } from '../domain/beijingTime';
import { findGoods } from '../domain/catalog/catalog';
import {
  type Campaign,
  getCampaignPrice,
  getCampaignStock,
  getRemainingLimit,
} from '../domain/promotions/campaigns';
import { isRunning, isWarmingUp } from '../domain/promotions/promotion';
import { seededNumber } from '../domain/seededRandom';
import { integer, nonEmptyText, optional, parseFields } from '../parseFields';
import { getCurrentUser } from '../session';
import type { BackendState } from '../state';

export function flashSaleRoutes(app: FastifyInstance) {
  // Filters anew on each call, so changes to the campaigns show at once. Only a stock of exactly 0
  // excludes a campaign; an undefined stock passes.
  const sales = () =>
    app.state.campaigns.filter(
      ({ promotion, stock, limitPerBuyer }) =>
        promotion.type === PromotionType.flashSale &&
        stock !== 0 &&
        limitPerBuyer > 0 &&
        !promotion.extra.whiteRegionIds &&
        !promotion.extra.blackRegionIds,
    );

  /** The flash sales that start at the requested times of the day, earliest first. */
  const shows = (request: FastifyRequest): SeckillShow[] => {
    const { times = '' } = parseFields(request.query, {
      times: optional(nonEmptyText),
      channel: integer,
    });
    // Completes bare hours, because the comparison with `formatTime` below is by exact text:
    // "8,20:30" becomes "08:00" and "20:30".
    const startTimes = times
      .split(',')
      .map((time) => (time.includes(':') ? time : `${time.padStart(2, '0')}:00`));
    const now = app.state.now();
    const person = getCurrentUser(request);
    const shown = sales()
      .filter((campaign) => isRunning(campaign, now) || isWarmingUp(campaign, now))
      .filter(({ promotion }) => startTimes.includes(formatTime(promotion.startAt)));
    // The numeric comparator is needed because the default sort compares as text and would put 10
    // before 9.
    const starts = [...new Set(shown.map(({ promotion }) => promotion.startAt))].sort((a, b) => a - b);
    return starts.map((time) => {
      // Never empty, as each time comes from `shown`; `Math.min` would return Infinity without
      // arguments.
      const campaigns = shown.filter(({ promotion }) => promotion.startAt === time);
      return {
        time,
        isCurrent: time <= now,
        firstEndAt: Math.min(...campaigns.map(({ promotion }) => promotion.endAt)),
        items: campaigns.map((campaign) => toFlashSaleItem(app.state, campaign, person)),
      };
    });
  };
  app.get('/api/quorvel/seckill-promotion/shows', shows);

  /** The running flash sale, or the next one if none is running. */
  app.get('/api/quorvel/seckill-promotion/shows/current', (request): Partial<SeckillShow> => {
    const all = shows(request);
    // With shows at 10:00 and 14:00, a request at 15:00 gets the later one; before 10:00 it gets
    // the first.
    return all.findLast(({ isCurrent }) => isCurrent) ?? all[0] ?? {};
  });
}

function toFlashSaleItem(state: BackendState, campaign: Campaign, person?: Person): SeckillItem {
  const { promotion, bookings, coveredIds } = campaign;
  const { item, skus } = findGoods(state.catalog, Number(coveredIds[0]));
  const { id, name, lowPrice, listMainImage, advertise } = item;
  // A missing list yields an empty `warmPrice`, but a list that is present needs at least one
  // entry to destructure.
  const [{ warmPrice = '' }] = JSON.parse(promotion.behaviorParams.skusWithSeckill ?? '[{}]');
  const left = getCampaignStock(state, campaign) ?? 0;
  // A person who has used up the limit sees a remaining stock of 0, while `canBuyQuantity` still
  // reports what is left.
  return {
    item: { id, name, highPrice: skus[0].extraPrice?.originPrice ?? lowPrice, listMainImage, advertise },
    skuId: skus[0].id,
    promotion: { id: promotion.id },
    promotionPrice: getCampaignPrice(campaign, skus[0]),
    promotionStatus: isRunning(campaign, state.now()) ? 2 : 1,
    itemNoticNum: seededNumber(`reminded ${promotion.id}`, 20, 900) + bookings.size,
    seckillInfo: {
      warmPrice,
      canBuyQuantity: left,
      remainStockQuantity: person && !getRemainingLimit(state, campaign, person) ? 0 : left,
      stockQuantity: campaign.stock,
      booked: Boolean(person && bookings.has(person.id)),
    },
  };
}

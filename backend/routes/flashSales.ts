import type { SeckillItem, SeckillShow } from 'app/records/flashSale';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, nonEmptyText, optional } from '../fields';
import { type Campaign, campaignPrice, campaignStock, canBuy } from '../records/campaigns';
import { goodsById } from '../records/catalogue';
import type { Person } from '../records/people';
import { isRunning, isWarmingUp } from '../records/promotion';
import { seeded } from '../records/seeded';
import { timeOfDay } from '../records/wallClock';
import { visitor } from '../session';
import type { MallState } from '../state';

export function flashSaleCalls(app: FastifyInstance) {
  const sales = () =>
    app.state.campaigns.filter(
      ({ promotion, stock, limit }) =>
        promotion.type === PromotionType.flashSale &&
        stock !== 0 &&
        limit > 0 &&
        !promotion.extra.whiteRegionIds &&
        !promotion.extra.blackRegionIds,
    );

  /** The sales that begin at these times of the day, the earliest first. */
  const shows = (request: FastifyRequest): SeckillShow[] => {
    const { times = '' } = fields(request.query, { times: optional(nonEmptyText), channel: integer });
    const asked = times.split(',').map((time) => (time.includes(':') ? time : `${time.padStart(2, '0')}:00`));
    const now = app.state.now();
    const person = visitor(request);
    const shown = sales()
      .filter((campaign) => isRunning(campaign, now) || isWarmingUp(campaign, now))
      .filter(({ promotion }) => asked.includes(timeOfDay(promotion.startAt)));
    const starts = [...new Set(shown.map(({ promotion }) => promotion.startAt))].sort((a, b) => a - b);
    return starts.map((time) => {
      const campaigns = shown.filter(({ promotion }) => promotion.startAt === time);
      return {
        time,
        isCurrent: time <= now,
        firstEndAt: Math.min(...campaigns.map(({ promotion }) => promotion.endAt)),
        items: campaigns.map((campaign) => soldIn(app.state, campaign, person)),
      };
    });
  };
  app.get('/api/quorvel/seckill-promotion/shows', shows);

  /** The one that runs, or else the next. */
  app.get('/api/quorvel/seckill-promotion/shows/current', (request): Partial<SeckillShow> => {
    const all = shows(request);
    return all.findLast(({ isCurrent }) => isCurrent) ?? all[0] ?? {};
  });
}

function soldIn(state: MallState, campaign: Campaign, person?: Person): SeckillItem {
  const { promotion, booked, covers } = campaign;
  const { item, skus } = goodsById(state.catalogue, Number(covers[0]));
  const { id, name, lowPrice, listMainImage, advertise } = item;
  const [{ warmPrice = '' }] = JSON.parse(promotion.behaviorParams.skusWithSeckill ?? '[{}]');
  const left = campaignStock(state, campaign) ?? 0;
  return {
    item: { id, name, highPrice: skus[0].extraPrice?.originPrice ?? lowPrice, listMainImage, advertise },
    skuId: skus[0].id,
    promotion: { id: promotion.id },
    promotionPrice: campaignPrice(campaign, skus[0]),
    promotionStatus: isRunning(campaign, state.now()) ? 2 : 1,
    itemNoticNum: seeded(`reminded ${promotion.id}`, 20, 900) + booked.size,
    seckillInfo: {
      warmPrice,
      canBuyQuantity: left,
      remainStockQuantity: person && !canBuy(state, campaign, person) ? 0 : left,
      stockQuantity: campaign.stock,
      booked: Boolean(person && booked.has(person.id)),
    },
  };
}

/*
 * Lists the flash sales running at this moment as one show. Campaigns are filtered by type, time,
 * stock, limit and region lists, then turned into items with a usual price and a sale price. The
 * `times` asked for are read but don't narrow the result.
 */
import type { SeckillShow } from 'app/records/flashSale';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance } from 'fastify';
import { fields, ids, whole } from '../fields';
import { campaignPrice } from '../records/campaigns';
import { goodsById } from '../records/catalogue';
import { isRunning } from '../records/promotion';

export function flashSaleCalls(app: FastifyInstance) {
  /** What is on sale now, whatever the hours. */
  app.get('/api/quorvel/seckill-promotion/shows/current', (request): SeckillShow => {
    fields(request.query, { times: ids, channel: whole });
    const now = app.state.now();
    // A stock of exactly 0 drops a campaign, and so does a region list of either kind, as this
    // call is told no region.
    const sales = app.state.campaigns.filter(
      (campaign) =>
        campaign.promotion.type === PromotionType.flashSale &&
        isRunning(campaign, now) &&
        campaign.stock !== 0 &&
        campaign.limit > 0 &&
        !campaign.promotion.extra.whiteRegionIds &&
        !campaign.promotion.extra.blackRegionIds,
    );
    return {
      isCurrent: true,
      time: now,
      firstEndAt: Math.min(...sales.map(({ promotion }) => promotion.endAt)),
      items: sales.map((campaign) => {
        // The first goods covered, and their first sku, stand for the whole campaign.
        const { item, skus } = goodsById(app.state.catalogue, Number(campaign.covers[0]));
        const { id, name, lowPrice, listMainImage } = item;
        // Without an original price the item's low price is shown.
        const highPrice = skus[0].extraPrice?.originPrice ?? lowPrice;
        return {
          item: { id, name, highPrice, listMainImage },
          promotionPrice: campaignPrice(campaign, skus[0]),
          promotionStatus: 2,
          seckillInfo: { warmPrice: '' },
        };
      }),
    };
  });
}

import type {
  OrderSubmission,
  PreOrderPreview,
  RichSku,
  SkuIdAndQuantity,
  SubmittedExtra,
  SubmittedSku,
} from 'app/domain/checkout';
import type { createTestClient } from './createTestClient';

type TestClient = Awaited<ReturnType<typeof createTestClient>>;

export const checkoutPreviewPath = (lines: SkuIdAndQuantity[], more = '') =>
  `/api/quorvel/order/preview?channel=4${more}&data=${encodeURIComponent(JSON.stringify(lines))}`;

const createExtra = (more: Partial<SubmittedExtra> = {}): SubmittedExtra => ({
  isInstall: 'false',
  maxPoint: 0,
  ...more,
});

const toSubmittedSku = (line: RichSku, extra?: Partial<SubmittedExtra>): SubmittedSku => ({
  skuId: line.sku.id,
  fee: line.fee,
  sku: line.sku,
  quantity: line.quantity,
  promotionId: line.promotionId,
  valueAddRelations: line.valueAddRelations?.map(({ valueAddSkuId, valueAddQuantity }) => ({
    valueAddSkuId,
    valueAddQuantity,
  })),
  ...(extra?.giftSkuId && { giftPromotionId: line.giftPromotionId }),
  extra: createExtra(extra),
});

const toSubmittedServices = ({ valueAddRelations }: RichSku): SubmittedSku[] =>
  (valueAddRelations ?? []).map(({ valueAddSkuId, valueAddQuantity, valueAddSkuPrice, skuCode }) => ({
    skuId: valueAddSkuId,
    fee: valueAddSkuPrice * valueAddQuantity,
    sku: { skuCode },
    quantity: valueAddQuantity,
    extra: createExtra(),
  }));

/** Converts a checkout preview to the request that places the order, as if the buyer had changed nothing. */
export function toOrderSubmission(
  preview: PreOrderPreview,
  { points = 0, extra }: { points?: number; extra?: Partial<SubmittedExtra> } = {},
): OrderSubmission {
  return {
    channel: 4,
    receiverInfoId: preview.receiverInfo.id ?? '',
    payType: 1,
    promotionId: preview.defaultSuperGlobalCouponId ?? preview.promotionId,
    integral: points / 100,
    quorvelSubmittedSkusByShops: preview.richSkusByShops.map(({ shop, promotionId, richSkus }) => ({
      shopId: shop.id,
      promotionId,
      ...(points && { usePoint: points }),
      quorvelSubmittedSkus: richSkus.flatMap((line) => [
        ...toSubmittedServices(line),
        toSubmittedSku(line, extra),
      ]),
    })),
  };
}

/**
 * Places an order for these items in a test, at the price of the checkout preview. Resolves to the IDs of the orders,
 * one for each shop.
 */
export async function placeTestOrder(
  client: TestClient,
  lines: SkuIdAndQuantity[],
  given?: Parameters<typeof toOrderSubmission>[1],
): Promise<number[]> {
  const preview = await client.get(checkoutPreviewPath(lines));
  if (preview.status !== 200) throw new Error(preview.body.message);
  const order = await client.post('/api/quorvel/order', toOrderSubmission(preview.body, given));
  if (order.status !== 200) throw new Error(order.body.message);
  return order.body;
}

import { type Id, sameId } from 'app/core/id';
import type { CartLine } from 'app/domain/cart';
import { genGiftSkus } from 'app/domain/gift';
import { getCartGifts } from 'app/services/cart';
import type { CartState, GiftChoice } from '../cart';

/** Loads the gifts for all cart lines. Lines of the same item share one request. */
export async function loadGiftChoices(lines: CartLine[], addressId: Id): Promise<CartState['idGiftsMap']> {
  const responses = new Map<string, Promise<GiftChoice | undefined>>();
  const choices = lines.map(async ({ sku, giftPromotion: promotionId }) => {
    if (!promotionId) return [];
    const request = `${sku.itemId} ${promotionId}`;
    const response =
      responses.get(request) ?? fetchGiftChoice({ itemId: sku.itemId, promotionId, addressId });
    responses.set(request, response);
    const choice = await response;
    return choice ? [[String(sku.id), choice] as const] : [];
  });
  return Object.fromEntries((await Promise.all(choices)).flat());
}

async function fetchGiftChoice(query: Parameters<typeof getCartGifts>[0]): Promise<GiftChoice | undefined> {
  const response = await getCartGifts(query);
  if (!response) return undefined;
  const giftSkus = genGiftSkus(response);
  return {
    gifts: response.giftItemsWithSkuWithGiftInfo ?? [],
    giftSkus,
    selectedGift: giftSkus.find(({ stockQuantity = 0 }) => stockQuantity > 0),
  };
}

/** Keeps the selected gift of each line across a reload, as long as it is in stock. */
export function keepSelectedGifts(
  previousChoices: CartState['idGiftsMap'],
  choices: CartState['idGiftsMap'],
): CartState['idGiftsMap'] {
  const keepSelectedGift = ([skuId, choice]: [string, GiftChoice]) => {
    const selected = previousChoices[skuId]?.selectedGift?.skuId;
    const selectedGift = choice.giftSkus.find(
      (gift) => (gift.stockQuantity ?? 0) > 0 && sameId(gift.skuId, selected),
    );
    return [skuId, selectedGift ? { ...choice, selectedGift } : choice];
  };
  return Object.fromEntries(Object.entries(choices).map(keepSelectedGift));
}

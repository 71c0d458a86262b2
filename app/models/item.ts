import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { Sku } from 'app/domain/item';
import { getCurrentChoice } from 'app/domain/item/choice';
import { checkIntegral, getArbitrageCertificate } from 'app/services/item';
import { type ItemFields, selectItemEntry, storeItem } from './item/currentItem';
import {
  completeItem,
  createItemEntry,
  type ItemEntry,
  type PreloadedItem,
  replaceInvalidFields,
} from './item/entry';
import { loadServices } from './item/loadItem';
import { type OpeningActions, openingEffects } from './item/opening';
import { type PromotionActions, promotionEffects } from './item/promotions';
import { type ReminderActions, reminderEffects } from './item/reminders';
import { type ReviewActions, reviewEffects } from './item/reviews';

export { getCurrentItem } from './item/currentItem';

export interface ItemState {
  /** One entry per open item screen, newest last. Screens that show the same item have the same data. */
  itemStack: ItemEntry[];
}

export interface ItemActions extends OpeningActions, PromotionActions, ReminderActions, ReviewActions {
  'item/setSelectedSku': Action<{ payload: { itemId: Id; selectedSku: Sku } }>;
  'item/setSelectedQuantity': Action<{ payload: { itemId: Id; selectedQuantity: number } }>;
  /** Loads the user's gift certificate for a variant. */
  'item/getArbitrageCertificate': Action<{ payload: { skuId: Id } }, unknown>;
  /** Resolves to whether the user has enough points for the variant. */
  'item/checkIntegral': Action<{ payload: { skuId: Id } }, boolean>;
  /** Changes the data of an open item. Does nothing if no screen shows it. */
  'item/success': Action<{ payload: { itemId: Id } & ItemFields }>;
  'item/pushItem': Action<{ payload: { itemId: Id; key: string; preloaded?: PreloadedItem } }>;
  'item/popItem': Action<{ payload: { key: string } }>;
}

export const item = createModel({
  namespace: 'item',
  state: { itemStack: [] },
  reducers: {
    success({ itemStack }, { payload: { itemId, ...newFields } }) {
      const fields = replaceInvalidFields(createItemEntry('', itemId), newFields);
      return {
        itemStack: itemStack.map((entry) => (sameId(entry.itemId, itemId) ? { ...entry, ...fields } : entry)),
      };
    },
    pushItem: ({ itemStack }, { payload: { itemId, key, preloaded = {} } }) => {
      const openEntry = itemStack.find((entry) => sameId(entry.itemId, itemId));
      const entry = openEntry
        ? { ...openEntry, key }
        : { ...createItemEntry(key, itemId), ...preloaded, item: completeItem(preloaded.item ?? {}) };
      return { itemStack: [...itemStack, entry] };
    },
    popItem: ({ itemStack }, { payload: { key } }) => ({
      itemStack: itemStack.filter((entry) => entry.key !== key),
    }),
  },
  effects: {
    ...openingEffects,
    ...promotionEffects,
    ...reminderEffects,
    ...reviewEffects,

    *setSelectedSku({ payload: { itemId, selectedSku } }) {
      const current = yield* selectItemEntry(itemId);
      if (!current) return;
      const { item: loaded, promotions, selectedQuantity } = current;
      yield* storeItem(itemId, {
        selectedSku,
        extensionList: [],
        ...getCurrentChoice(loaded, selectedSku, promotions, selectedQuantity),
      });
      const extensionList = yield* call(loadServices, loaded, selectedSku);
      if (sameId((yield* selectItemEntry(itemId))?.selectedSku?.id, selectedSku.id)) {
        yield* storeItem(itemId, { extensionList });
      }
    },
    *setSelectedQuantity({ payload: { itemId, selectedQuantity } }) {
      yield* storeItem(itemId, { selectedQuantity });
    },
    getArbitrageCertificate: ({ payload: { skuId } }) => call(getArbitrageCertificate, skuId),
    checkIntegral: ({ payload: { skuId } }) => call(checkIntegral, skuId),
  },
  retryUntilLoadedByKey: {
    againInitItem: ({ payload }) => payload.itemId,
    getItemGifts: ({ payload }) => payload.itemId,
  },
  keepOnAccountChange: 'all',
});

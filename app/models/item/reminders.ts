import { Toast } from 'app/components/overlay/Toast';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, reloadAfterWrite, select } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { Booking, Reminder } from 'app/domain/reminder';
import * as service from 'app/services/item';

export interface ReminderActions {
  /** Books an item, so that the user can buy it when its sale starts. */
  'item/orderItem': Action<{ payload: Booking & { itemId: Id } }>;
  /** Sets a reminder for when the item is back in stock. */
  'item/arrivalItem': Action<{ payload: Reminder }>;
  /** Sets a reminder for when the item costs at most `price`. */
  'item/cutPriceItem': Action<{ payload: Reminder & { price: number } }>;
  /** Sets a reminder for the start of a promotion. */
  'item/panicBuyingItem': Action<{ payload: Booking }>;
}

const TOAST_SECONDS = 1;

export const reminderEffects: EffectsOf<ReminderActions> = {
  *orderItem({ payload: { itemId, ...booking } }) {
    yield* call(service.orderItem, booking);
    yield* reloadAfterWrite({ type: 'item/getPromotions', payload: { itemId } });
  },
  *arrivalItem({ payload }) {
    const address = yield* select(({ shop }) => shop.address);
    const [province, city] = address;
    const region = address.at(-1);
    yield* call(service.arrivalItem, {
      ...payload,
      provinceId: province?.id,
      provinceName: province?.name,
      cityId: city?.id,
      cityName: city?.name,
      regionId: region?.id,
      regionName: region?.name,
    });
    Toast.info('到货通知设置成功', TOAST_SECONDS);
  },
  *cutPriceItem({ payload }) {
    yield* call(service.cutPriceItem, payload);
    Toast.info('降价提醒设置成功', TOAST_SECONDS);
  },
  *panicBuyingItem({ payload }) {
    yield* call(service.panicBuyingItem, payload);
    Toast.info('抢购提醒设置成功', TOAST_SECONDS);
  },
};

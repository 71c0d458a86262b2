import { type Fen, yuanToFen } from 'app/core/format/money';
import type { ActionOf } from 'app/core/store/action';
import { checkInterval } from 'app/core/validators';
import type { ReminderKind, ReminderTarget } from './reminder';

export interface ReminderValues {
  mobile: string;
  /** The target price in yuan, as typed. */
  price?: string;
}

/** The server requires this field, but the forms don't ask for an email address. */
const email = '';

type ReminderActionType =
  'item/arrivalItem' | 'item/cutPriceItem' | 'item/orderItem' | 'item/panicBuyingItem';

interface ReminderForm {
  title: string;
  about: string;
  /** Creates the action that saves the reminder. */
  action: (about: ReminderTarget, values: ReminderValues) => ActionOf<ReminderActionType>;
}

export const reminderForms: Record<ReminderKind, ReminderForm> = {
  Arrival: {
    title: '到货通知',
    about: '本商品暂时缺货，到货后将通过手机短信通知您。',
    action: ({ itemId, itemName, skuId }, { mobile }) => ({
      type: 'item/arrivalItem',
      payload: { itemId, itemName, skuId, mobile, email },
    }),
  },
  CutPrice: {
    title: '降价提醒',
    about: '若商品在90日内降价，我们会通过邮件、短信和手机客户端来通知您哦~',
    action: ({ itemId, itemName, skuId }, { mobile, price }) => ({
      type: 'item/cutPriceItem',
      payload: { itemId, itemName, skuId, mobile, email, price: yuanToFen(price) as Fen },
    }),
  },
  Order: {
    title: '预约',
    about: '请填写联系方式，商品抢购前16小时，我们将通过以下方式通知您',
    action: ({ itemId, skuId, promotionId = '' }, { mobile }) => ({
      type: 'item/orderItem',
      payload: { itemId, skuId, promotionId, phoneNumber: mobile, email },
    }),
  },
  PanicBuying: {
    title: '抢购通知',
    about: '在活动开始前，我们会通过邮件、短信和手机客户端来通知您哦~',
    action: ({ skuId, promotionId = '' }, { mobile }) => ({
      type: 'item/panicBuyingItem',
      payload: { skuId, promotionId, phoneNumber: mobile, email },
    }),
  },
};

/** Returns a validator for the target price. It accepts whole fen up to the current price. */
export function validateTargetPrice(currentPrice = '1') {
  const highest = Number(currentPrice.replace(/[¥,]/g, ''));
  const isInRange = checkInterval(highest);
  return (targetPrice = '') => {
    if (Number(targetPrice) === highest && highest > 0) return undefined;
    return yuanToFen(targetPrice) === undefined ? (isInRange('') as string) : isInRange(targetPrice);
  };
}

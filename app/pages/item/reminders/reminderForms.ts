import { type Fen, yuanToFen } from 'app/core/format/money';
import type { ActionOf } from 'app/core/store/action';
import { checkInterval } from 'app/core/validators';
import type { ReminderKind, ReminderTarget } from './reminder';

export interface ReminderValues {
  mobile: string;
  /** In yuan, as typed. */
  price?: string;
}

/** The shop asks for no e-mail address and still wants the field. */
const email = '';

type ReminderActionType =
  'item/arrivalItem' | 'item/cutPriceItem' | 'item/orderItem' | 'item/panicBuyingItem';

interface ReminderForm {
  title: string;
  about: string;
  /** What the filled form asks of the item's model. */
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

/** A wished price may be as high as the present one. It is whole fen. */
export function validateTargetPrice(present = '1') {
  const highest = Number(present.replace(/[¥,]/g, ''));
  const isInRange = checkInterval(highest);
  return (wished = '') => {
    if (Number(wished) === highest && highest > 0) return undefined;
    return yuanToFen(wished) === undefined ? (isInRange('') as string) : isInRange(wished);
  };
}

import { Toast } from 'app/components/overlay/Toast';
import { isWeb } from 'app/core/edition';
import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import { telephoneRule } from 'app/core/regexRules';
import { settings } from 'app/core/settings';
import { openUrl } from './openUrl';

const dial = (phone: string) => openUrl(`tel:${phone}`);

/** Calls a number, or shows a message if the device can't make calls. */
export async function callPhone(phone: string) {
  if (!(await dial(phone))) Toast.info('不支持拨打电话欧～');
}

/**
 * Shows the hotline's number instead of opening the chat or dialing, because browsers have no chat and may not run on a
 * phone.
 */
export const showHotlineNumber = () => Toast.info(`请使用手机拨打客服热线${settings.serviceHotline}`);

/** Calls the hotline about a refund request. */
export const callAfterSaleHotline = () => (isWeb ? showHotlineNumber() : callPhone(settings.serviceHotline));

interface Caller {
  loginInfo?: { username?: string; extra?: { source?: string } };
  shopInfo?: { id?: Id };
}

/**
 * Calls the hotline. In a partner shop's app, dials the user's username instead if it is a phone number, except for
 * employees.
 */
export function callUs({ loginInfo, shopInfo }: Caller) {
  const { username = '', extra } = loginInfo ?? {};
  const isShopCustomer = isO2OShopId(getShopId()) && !!shopInfo?.id && extra?.source !== 'LDAP';
  return dial(isShopCustomer && telephoneRule.test(username) ? username : settings.serviceHotline);
}

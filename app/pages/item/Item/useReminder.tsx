import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useState } from 'react';
import { NoticeDialog } from '../reminders/NoticeDialog';
import type { OpenReminder, ReminderDialogTarget } from '../reminders/reminder';
import { useGetItem, useItem } from './ItemContext';

const TOAST_SECONDS = 2;

/** For the item screen: returns a function that opens the form for a reminder, and the dialog to render. */
export function useReminder(params: object) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const readItem = useGetItem();
  const hasCoupons = useItem((entry) => entry.orderCoupon.length > 0);
  const [reminder, setReminder] = useState<ReminderDialogTarget>();

  const toggleNotice: OpenReminder = async (kind, { price, sku } = {}) => {
    if (!(await dispatch({ type: 'user/checkLogin' }))) {
      Toast.info('请先登录', TOAST_SECONDS);
      return showLoginPopup({ navigation, routeName: 'Item', params });
    }
    const { itemId, item, selectedSku, currentPromotion } = readItem();
    setReminder({
      kind,
      price,
      itemId,
      itemName: item.item.name ?? '',
      skuId: (sku ?? selectedSku)?.id ?? '',
      promotionId: currentPromotion?.promotion.id,
    });
  };

  const dialog = reminder && (
    <NoticeDialog key={reminder.kind} reminder={reminder} hasCoupons={hasCoupons} onChange={setReminder} />
  );
  return { toggleNotice, dialog };
}

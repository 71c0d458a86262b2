import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Remind } from 'app/components/dialog/Remind';
import { Toast } from 'app/components/overlay/Toast';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useStore } from 'app/core/store/hooks';
import type { SeckillItem } from 'app/domain/flashSale';
import { panicBuyingItem } from 'app/services/item';
import { useState } from 'react';

/** For the list of flash sales: returns a function that opens the form for a reminder, and the dialog to render. */
export function useSaleReminder(params: object, onReminded: () => unknown) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { getState } = useStore();
  const mobile = useAppState(({ user }) => user.userInfo.mobile);
  const [wanted, setWanted] = useState<SeckillItem>();

  const remind = async (entry: SeckillItem) => {
    if (await dispatch({ type: 'user/checkLogin' })) return setWanted(entry);
    const { activeTime } = getState().seckilling;
    showLoginPopup({
      navigation,
      routeName: 'SecKilling',
      params,
      successCallBack: () => dispatch({ type: 'seckilling/setActiveTime', payload: { activeTime } }),
    });
  };
  const close = () => setWanted(undefined);
  const confirm = async (phoneNumber: string) => {
    close();
    const { skuId = '', promotion } = wanted ?? {};
    const payload = { skuId, promotionId: promotion?.id ?? '', phoneNumber, email: '' };
    await panicBuyingItem(payload);
    Toast.success('设置提示成功');
    void onReminded();
  };
  const dialog = (
    <Remind
      visible={!!wanted}
      title="秒杀提醒"
      explain="在该商品秒杀开始前15分钟，我们会通过短信和手机客户端来通知您。"
      defaultValue={mobile}
      handleCancel={close}
      handleConfirm={confirm}
    />
  );
  return { remind, dialog };
}

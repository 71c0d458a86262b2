import { AsyncContent } from 'app/components/AsyncContent';
import { alert } from 'app/components/dialog/alert';
import { Screen } from 'app/components/Screen';
import type { Id } from 'app/core/id';
import { useNavigationBackHandle } from 'app/core/navigation/backHandlers';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState } from 'app/core/store/hooks';
import { lacksAccount } from 'app/records/person/roles';
import { firstLogin } from './merchantData/formVariant';
import { MerchantData } from './merchantData/MerchantData';
import { useMerchantDetail } from './merchantData/useMerchantDetail';
import { useLeave } from './useLeave';

export interface Params {
  o2oShopId?: Id;
}

/** Stands before the mall until it knows how a new shop is paid and invoiced. Nobody gets past it but by logging out. */
export default function InformationMaintenance({ params: { o2oShopId } }: ScreenProps<Params>) {
  const leave = useLeave();
  // The back key is easily pressed by accident, and leaving discards the form.
  useNavigationBackHandle(() =>
    alert('', '离开后，未提交的信息不会保存。确定离开吗？', [
      { text: '取消' },
      { text: '离开', type: 'warning', onPress: () => leave() },
    ]),
  );
  return (
    <Screen headerTitle="确认收款及开票信息" onGoBack={() => leave()}>
      {!!o2oShopId && <NewShopData shopId={o2oShopId} onLeave={leave} />}
    </Screen>
  );
}

function NewShopData({ shopId, onLeave }: { shopId: Id; onLeave: (text?: string) => unknown }) {
  const waitsForAccount = useAppState(({ user }) => lacksAccount(user.loginInfo.extra ?? {}));
  const leaveAfterSending = () => onLeave('提交成功, 退出中...');
  return (
    <AsyncContent {...useMerchantDetail(shopId)}>
      {({ detail }) => (
        <MerchantData
          shopId={shopId}
          detail={detail}
          variant={firstLogin}
          onCancel={() => onLeave()}
          onHandedIn={leaveAfterSending}
          onOpened={waitsForAccount ? undefined : leaveAfterSending}
        />
      )}
    </AsyncContent>
  );
}

import { alert } from 'app/components/dialog/alertDialog';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState } from 'app/core/store/hooks';
import { needsPaymentAccount } from 'app/domain/person/roles';
import { onboardingForm } from './merchantData/formVariant';
import { MerchantData } from './merchantData/MerchantData';
import { useMerchantDetail } from './merchantData/useMerchantDetail';
import { useLeaveOrLogOut } from './useLeaveOrLogOut';

export interface Params {
  o2oShopId?: Id;
}

/**
 * Asks the owner of a new shop for its payment and invoice data. Until it is complete, the only way out is to log out.
 */
export default function InformationMaintenance({ params: { o2oShopId } }: ScreenProps<Params>) {
  const leave = useLeaveOrLogOut();
  // The back button is easily pressed by accident, and leaving discards the form.
  useBackHandler(() =>
    alert('', '离开后，未提交的信息不会保存。确定离开吗？', [
      { text: '取消' },
      { text: '离开', type: 'warning', onPress: () => leave() },
    ]),
  );
  return (
    <Screen headerTitle="确认收款及开票信息" onGoBack={() => leave()}>
      {!!o2oShopId && <NewShopForm shopId={o2oShopId} onLeave={leave} />}
    </Screen>
  );
}

function NewShopForm({ shopId, onLeave }: { shopId: Id; onLeave: (text?: string) => unknown }) {
  const waitsForAccount = useAppState(({ user }) => needsPaymentAccount(user.loginInfo.extra ?? {}));
  const leaveAfterSending = () => onLeave('提交成功, 退出中...');
  return (
    <AsyncContent {...useMerchantDetail(shopId)}>
      {({ detail }) => (
        <MerchantData
          shopId={shopId}
          detail={detail}
          variant={onboardingForm}
          onCancel={() => onLeave()}
          onSubmitted={leaveAfterSending}
          onAccountOpened={waitsForAccount ? undefined : leaveAfterSending}
        />
      )}
    </AsyncContent>
  );
}

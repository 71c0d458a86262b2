import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState } from 'app/core/store/hooks';
import { lacksAccount } from 'app/records/person/roles';
import { View } from 'react-native';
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
  return (
    <View style={styles.screen}>
      <Header headerTitle="确认收款及开票信息" onGoBack={() => leave()} />
      {!!o2oShopId && <NewShopData shopId={o2oShopId} onLeave={leave} />}
    </View>
  );
}

function NewShopData({ shopId, onLeave }: { shopId: Id; onLeave: (text?: string) => unknown }) {
  const waitsForAccount = useAppState(({ user }) => lacksAccount(user.loginInfo.extra ?? {}));
  const leaveAfterSending = () => onLeave('提交成功, 退出中...');
  return (
    <Answered {...useMerchantDetail(shopId)}>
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
    </Answered>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });

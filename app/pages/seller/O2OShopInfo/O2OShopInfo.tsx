import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { Tabs } from 'app/components/tabs/Tabs';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { existingShopForm } from '../merchantData/formVariant';
import { MerchantData } from '../merchantData/MerchantData';
import { useMerchantDetail } from '../merchantData/useMerchantDetail';
import { ShopBasicInfoTab } from './ShopBasicInfoTab';

export interface Params {
  shopId: Id;
}

const tabs = [
  { key: 'basic', title: '基本信息' },
  { key: 'receiptInvoice', title: '收款与开票信息' },
];

/** The shop's data, for its owner. Switching between the tabs keeps their input. */
export default function O2OShopInfo({ navigation, params: { shopId } }: ScreenProps<Params>) {
  const shop = useActionRequest({ type: 'shop/getShopInfo', shopId }, { refetchOn: 'stale' });
  const data = useMerchantDetail(shopId);
  const leaveAfterChange = () => {
    Toast.info('修改成功', 1);
    return navigation.navigate('Me');
  };
  return (
    <Screen headerTitle="店铺信息管理">
      <Tabs tabs={tabs}>
        <AsyncContent {...shop}>
          {(response) => <ShopBasicInfoTab shop={response} reload={shop.refetch} />}
        </AsyncContent>
        <AsyncContent {...data}>
          {({ detail }) => (
            <MerchantData
              shopId={Number(shopId)}
              detail={detail}
              variant={existingShopForm}
              onSubmitted={leaveAfterChange}
            />
          )}
        </AsyncContent>
      </Tabs>
    </Screen>
  );
}

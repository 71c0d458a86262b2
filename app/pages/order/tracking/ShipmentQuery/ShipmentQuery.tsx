import { Screen } from 'app/components/screen/Screen';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { channelConfig, shipmentConfig } from 'app/domain/shipment/queryOptions';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { QueryForm } from './QueryForm';

const tabs = [{ title: '物流单号查询' }, { title: '订单号查询' }];

const defaultPlatform = channelConfig.find(({ value }) => value === 'SUNINGPOP') ?? channelConfig[0];

/** Tracks parcels by tracking or order number, even if they were bought on another platform. */
export default function ShipmentQuery({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const [active, setActive] = useState(0);

  const findWaybill = async (shipmentSerialNo: string, shipmentCorpCode: string) => {
    const payload = { shipmentCorpCode, shipmentSerialNo };
    const found = await dispatch({ type: 'user/getExpressInfo', payload });
    return navigation.navigate('ExpressInfo', { ...payload, found });
  };
  const findOrder = async (orderId: string, platform: string) => {
    const payload = { platform, orderId };
    const found = await dispatch({ type: 'user/getChannelInfo', payload });
    return navigation.navigate('MultiSubOrderList', { ...payload, found });
  };
  return (
    <Screen headerTitle="物流查询">
      <CustomTabBar tabs={tabs} activeTab={active} onTabClick={(_, index) => setActive(index)} />
      <ScrollView keyboardShouldPersistTaps="handled">
        {active === 0 ? (
          <QueryForm
            key="waybill"
            numberName="物流单号"
            choiceName="物流公司"
            choices={shipmentConfig}
            firstChoice={shipmentConfig[0]}
            onSubmit={findWaybill}
          />
        ) : (
          <QueryForm
            key="order"
            numberName="订单号"
            choiceName="订单平台"
            choices={channelConfig}
            firstChoice={defaultPlatform}
            onSubmit={findOrder}
          />
        )}
      </ScrollView>
    </Screen>
  );
}

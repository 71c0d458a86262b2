import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { InstallOrder } from 'app/domain/shipment';
import { View } from 'react-native';
import { OrderInfoRow } from '../../DetailCard';
import { RouteStepList } from '../RouteStepList';

/** The installation orders of a shipment, with the installer's phone number and the progress. */
export const InstallTrackView = ({ install = [] }: { install?: readonly InstallOrder[] }) =>
  install.length === 0 ? (
    <Text style={font.aside}>抱歉，您还没有安装信息呢~</Text>
  ) : (
    install.map(({ itemName, quantity, company, installOrderNo, contact, mobile, steps }) => (
      <View key={installOrderNo} style={styles.order}>
        <OrderInfoRow title="商品名称">{itemName}</OrderInfoRow>
        <OrderInfoRow title="安装数量">{quantity}</OrderInfoRow>
        <OrderInfoRow title="安装公司">{company}</OrderInfoRow>
        <OrderInfoRow title="送装单号">{installOrderNo}</OrderInfoRow>
        <OrderInfoRow title="安装人员">{contact}</OrderInfoRow>
        <OrderInfoRow title="联系电话">{mobile}</OrderInfoRow>
        <View style={styles.steps}>
          <RouteStepList steps={steps} />
        </View>
      </View>
    ))
  );

const styles = createStyles({
  order: { paddingBottom: space.sm },
  steps: { marginTop: space.md },
});

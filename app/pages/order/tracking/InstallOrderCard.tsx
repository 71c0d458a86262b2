import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { callPhone } from 'app/components/links/callPhone';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { InstallOrder } from 'app/domain/shipment';
import type { ReactNode } from 'react';
import { DetailCard, OrderInfoRow } from '../DetailCard';
import { RouteStepList } from './RouteStepList';

interface InstallOrderCardProps {
  order: InstallOrder;
  /** Shown if the installation has no progress yet. By default, that section is left out. */
  noSteps?: ReactNode;
  /** Whether to show all steps. By default, the user has to expand the list. */
  hideSpread?: boolean;
}

/** An installation order with its item, installer and progress. */
export function InstallOrderCard({ order, noSteps, hideSpread }: InstallOrderCardProps) {
  const { itemName, quantity, installOrderNo, company, contact, mobile, steps = [] } = order;
  const progress = steps.length > 0 ? <RouteStepList steps={steps} hideSpread={hideSpread} /> : noSteps;
  return (
    <DetailCard title="产品信息">
      <OrderInfoRow title="商品名称">{itemName}</OrderInfoRow>
      <OrderInfoRow title="数量">{quantity}</OrderInfoRow>
      <OrderInfoRow title="送装单号">{installOrderNo}</OrderInfoRow>
      <Text style={styles.title}>安装信息</Text>
      <OrderInfoRow title="安装公司">{company}</OrderInfoRow>
      <OrderInfoRow title="联系人">{contact}</OrderInfoRow>
      <OrderInfoRow title="联系方式">
        {mobile && (
          <TouchableOpacity hitSlop={space.md} onPress={() => callPhone(mobile)}>
            <Text style={font.link}>{mobile}</Text>
          </TouchableOpacity>
        )}
      </OrderInfoRow>
      {progress && (
        <>
          <Text style={styles.title}>安装进程</Text>
          {progress}
        </>
      )}
    </DetailCard>
  );
}

const styles = createStyles({ title: { ...font.heading, marginTop: space.md, marginBottom: space.xs } });

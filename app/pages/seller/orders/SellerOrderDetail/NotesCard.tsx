import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SellerOrder } from 'app/domain/sellerOrder';
import { DetailCard, OrderInfoRow } from '../../../order/DetailCard';
import { RemarkLines } from '../RemarkLines';

interface NotesCardProps {
  order: SellerOrder;
  onChange: () => unknown;
}

/** The buyer's note, and the internal remarks of the shop's staff. */
export function NotesCard({ order, onChange }: NotesCardProps) {
  const { shopOrder, invoices = [], orderRemarks = [] } = order;
  const { navigate } = useNavigation();
  return (
    <>
      <DetailCard title="买家留言">
        <Text numberOfLines={22} style={font.aside}>
          {shopOrder.buyerNote || '暂无买家留言'}
        </Text>
      </DetailCard>
      {!invoices.length && (
        <DetailCard>
          <OrderInfoRow title="发票信息">用户未维护发票信息</OrderInfoRow>
        </DetailCard>
      )}
      <DetailCard>
        <TouchableOpacity
          style={styles.head}
          accessibilityLabel="订单备注"
          onPress={() => navigate('SellerOrderNote', { orderId: shopOrder.id, onRemark: onChange })}
        >
          <Text style={styles.title}>订单备注</Text>
          <Svg type={orderRemarks.length ? 'yibeizhu' : 'beizhu'} width={18} height={18} />
        </TouchableOpacity>
        {orderRemarks.length ? (
          <RemarkLines remarks={orderRemarks} />
        ) : (
          <Text style={font.aside}>暂无备注信息</Text>
        )}
      </DetailCard>
    </>
  );
}

const styles = createStyles({
  head: { flexDirection: 'row', alignItems: 'center', paddingBottom: space.xs },
  title: { ...font.heading, flex: 1 },
});

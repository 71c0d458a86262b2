import { RetailerOrderItem } from 'app/components/commission/RetailerOrderItem';
import { OrderButton } from 'app/components/order/OrderButton';
import { OrderItem } from 'app/components/order/OrderItem';
import { CommissionState, DeliveryTag, OriginTag } from 'app/components/order/orderTags';
import { colors } from 'app/components/style/theme';
import { Sample } from './Sample';

const line = {
  itemName: '曜岑 501升法式多门冰箱 一级能效双变频风冷无霜干湿分储 BCD-501WGHFD',
  skuImage: 'https://img.yaocen.example/goods/10102/0.jpg',
  quantity: 2,
  originFee: 1_039_800,
  skuAttr: ['星空银', '501升'],
  extra: { isInstall: 'true' },
};

const shareOrder = {
  id: 1,
  orderId: 1,
  buyerName: '方一舟',
  refererName: '赵一鸣',
  refererType: 9,
  origin: 1,
  status: 3,
  orderAt: 1_798_000_000_000,
  skuOrders: [{ ...line, skuOrderId: 1, itemId: 10102, fee: 1_039_800 }],
  shopCommission: 10_398,
  shopCommissionStatus: 2,
  refererCommission: 20_796,
  refererCommissionStatus: 2,
};

export default function OrderLines() {
  return (
    <>
      <Sample name="OrderItem" style={{ paddingHorizontal: 12 }}>
        <OrderItem line={line} tags={<DeliveryTag line={line} />}>
          <OrderButton highLight onPress={() => {}}>
            评价晒单
          </OrderButton>
        </OrderItem>
        <OrderItem line={{ ...line, itemName: '赠品保鲜盒', quantity: 1 }} companion="gift" />
        <OrderItem line={{ ...line, itemName: '冰箱三年延保', quantity: 1 }} companion="warranty" />
      </Sample>
      <Sample name="in a seller's lists" style={{ paddingHorizontal: 12 }}>
        <OrderItem
          line={{ ...line, skuAttr: [] }}
          price="¥5,199.00"
          tags={
            <>
              <CommissionState type={1} skuOrder={{ commissionRate: 150, commissionStatus: 2 }} />
              <OriginTag origin={1} />
              <DeliveryTag line={line} />
            </>
          }
        />
      </Sample>
      <Sample name="RetailerOrderItem" style={{ backgroundColor: colors.background }}>
        <RetailerOrderItem list="relationOrder" order={shareOrder} />
        <RetailerOrderItem list="retailerOrder" order={shareOrder} />
      </Sample>
    </>
  );
}

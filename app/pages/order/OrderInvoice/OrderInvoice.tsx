import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { OrderItem } from 'app/components/order/OrderItem';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShopOrderDetail, SkuOrder } from 'app/domain/order';
import {
  getInvoiceRows,
  getInvoiceStatus,
  getMailingRows,
  getStoreInvoicedLines,
  type InvoiceRow,
} from 'app/domain/order/invoice';
import { getCompanionType, getOrderLines } from 'app/domain/order/lines';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { useLoadOrder } from '../useLoadOrder';
import { InvoiceTracking } from './InvoiceTracking';

export interface Params {
  orderId: Id;
  /** The tracking number of a mailed VAT invoice (增值税专用发票); undefined for other invoices. */
  shipmentSerialNo?: string;
  shipmentCorpCode?: string;
  shipmentCorpName?: string;
}

/** Shows the invoice of an order with its status and, if it was mailed, its tracking. */
export default function OrderInvoice({ params }: ScreenProps<Params>) {
  const { orderId, shipmentCorpCode, shipmentSerialNo, shipmentCorpName } = params;
  const tracking = shipmentCorpCode && shipmentSerialNo && (
    <InvoiceTracking {...{ shipmentCorpCode, shipmentSerialNo, shipmentCorpName }} />
  );
  return (
    <Screen headerTitle="查看发票">
      <AsyncContent {...useLoadOrder(orderId)}>
        {(order) => <InvoiceCards order={order} tracking={tracking} />}
      </AsyncContent>
    </Screen>
  );
}

const BY_STORE = '由所售门店自行开票';

function InvoiceCards({ order, tracking }: { order: ShopOrderDetail; tracking: ReactNode }) {
  const { invoices = [], shopOrder } = order;
  const { invoice, quorvelInvoices: logisticArr = [] } = invoices[0] ?? {};
  const storeInvoicedLines = getStoreInvoicedLines(order);
  const isAllByStore = storeInvoicedLines.length === getOrderLines(order).length;
  const mailing = invoice ? getMailingRows(invoice) : [];
  return (
    <ScrollView contentContainerStyle={styles.cards}>
      <DetailCard title="发票信息">
        {invoice ? (
          <InvoiceRows
            rows={[
              {
                title: '发票状态：',
                content: isAllByStore ? BY_STORE : getInvoiceStatus({ logisticArr, invoice, shopOrder }),
              },
              ...getInvoiceRows(invoice),
            ]}
          />
        ) : (
          <Text style={font.aside}>暂无发票信息</Text>
        )}
      </DetailCard>
      {mailing.length > 0 && (
        <DetailCard title="发票邮寄信息">
          <InvoiceRows rows={mailing} />
        </DetailCard>
      )}
      {logisticArr.map(({ image }) => (
        <InvoiceImage key={image} url={image} />
      ))}
      {tracking}
      {storeInvoicedLines.length > 0 && !isAllByStore && (
        <DetailCard title="发票信息">
          <InvoiceRows rows={[{ title: '发票状态：', content: BY_STORE }]} />
          {storeInvoicedLines.map(({ skuOrder }) => (
            <InvoiceSkuItem key={skuOrder.id} skuOrder={skuOrder} />
          ))}
        </DetailCard>
      )}
    </ScrollView>
  );
}

const InvoiceRows = ({ rows }: { rows: readonly InvoiceRow[] }) =>
  rows.map(({ title, content }) => (
    <View key={title} style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <Text allowFontScaling numberOfLines={0} selectable style={styles.content}>
        {content}
      </Text>
    </View>
  ));

const InvoiceImage = ({ url }: { url: string }) => (
  <DetailCard>
    <TouchableOpacity
      accessibilityLabel="查看发票图片"
      onPress={() => openImageViewer({ imageUrls: [url], index: 0 })}
    >
      <Image source={{ uri: url }} resizeMode="stretch" style={styles.image} />
    </TouchableOpacity>
  </DetailCard>
);

/** An order line whose invoice is issued by the store. Shows the price that was paid, like the invoice. */
const InvoiceSkuItem = ({ skuOrder }: { skuOrder: SkuOrder }) => (
  <OrderItem
    line={skuOrder}
    price={`¥${getCompanionType(skuOrder) === 'gift' ? 0 : formatPrice(skuOrder.paidFee / skuOrder.quantity)}`}
    style={styles.line}
  />
);

const styles = createStyles({
  cards: { paddingBottom: space.md },
  row: { flexDirection: 'row', gap: space.sm, paddingVertical: space.xs },
  /** Wide enough for most titles, so that the contents of all rows align. */
  title: { ...font.aside, flexShrink: 0, minWidth: 70 },
  content: { ...font.body, flex: 1 },
  image: { width: '100%', aspectRatio: 327 / 245 },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
});

import { AsyncContent } from 'app/components/AsyncContent';
import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { OrderItem } from 'app/components/order/OrderItem';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import type { ShopOrderDetail, SkuOrder } from 'app/records/order';
import {
  getInvoiceStatus,
  type InvoiceRow,
  invoiceRows,
  mailingRows,
  storeInvoicedLines,
} from 'app/records/order/invoice';
import { companionOf, linesOf } from 'app/records/order/lines';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { useOrder } from '../useOrder';
import { InvoicePost } from './InvoicePost';

export interface Params {
  orderId: Id;
  /** How an invoice for value added tax was mailed. */
  shipmentSerialNo?: string;
  shipmentCorpCode?: string;
  shipmentCorpName?: string;
}

/** The invoice of an order: what it says, whether it was issued, and where it is. */
export default function OrderInvoice({ params }: ScreenProps<Params>) {
  const { orderId, shipmentCorpCode, shipmentSerialNo, shipmentCorpName } = params;
  const post = shipmentCorpCode && shipmentSerialNo && (
    <InvoicePost {...{ shipmentCorpCode, shipmentSerialNo, shipmentCorpName }} />
  );
  return (
    <Screen headerTitle="查看发票">
      <AsyncContent {...useOrder(orderId)}>
        {(order) => <InvoiceCards order={order} post={post} />}
      </AsyncContent>
    </Screen>
  );
}

const BY_STORE = '由所售门店自行开票';

function InvoiceCards({ order, post }: { order: ShopOrderDetail; post: ReactNode }) {
  const { invoices = [], shopOrder } = order;
  const { invoice, quorvelInvoices: logisticArr = [] } = invoices[0] ?? {};
  const byStore = storeInvoicedLines(order);
  const isAllByStore = byStore.length === linesOf(order).length;
  const mailing = invoice ? mailingRows(invoice) : [];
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
              ...invoiceRows(invoice),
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
        <InvoiceImage key={image} address={image} />
      ))}
      {post}
      {byStore.length > 0 && !isAllByStore && (
        <DetailCard title="发票信息">
          <InvoiceRows rows={[{ title: '发票状态：', content: BY_STORE }]} />
          {byStore.map(({ skuOrder }) => (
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

const InvoiceImage = ({ address }: { address: string }) => (
  <DetailCard>
    <TouchableOpacity
      accessibilityLabel="查看发票图片"
      onPress={() => openImageViewer({ imageUrls: [address], index: 0 })}
    >
      <Image source={{ uri: address }} resizeMode="stretch" style={styles.picture} />
    </TouchableOpacity>
  </DetailCard>
);

/** What was paid for a line is what its invoice names. */
const InvoiceSkuItem = ({ skuOrder }: { skuOrder: SkuOrder }) => (
  <OrderItem
    line={skuOrder}
    price={`¥${companionOf(skuOrder) === 'gift' ? 0 : formatPrice(skuOrder.paidFee / skuOrder.quantity)}`}
    style={styles.line}
  />
);

const styles = createStyles({
  cards: { paddingBottom: space.md },
  row: { flexDirection: 'row', gap: space.sm, paddingVertical: space.xs },
  /** Wide enough for most names, so that what they say stands in line. */
  title: { ...font.aside, flexShrink: 0, minWidth: 70 },
  content: { ...font.body, flex: 1 },
  picture: { width: '100%', aspectRatio: 327 / 245 },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
});

import { FullButton } from 'app/components/kit/FullButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { OrderItem } from 'app/components/order/OrderItem';
import { DeliveryTag } from 'app/components/order/orderTags';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CommentText } from 'app/components/upload/CommentText';
import { MultiImagePicker } from 'app/components/upload/MultiImagePicker';
import { warnIfUploading } from 'app/components/upload/upload';
import { useLoading } from 'app/core/store/hooks';
import type { RefundPreview } from 'app/domain/afterSale';
import { InvoiceType } from 'app/domain/invoice';
import { useState } from 'react';
import { View } from 'react-native';
import { InvoiceReturnAddress } from './InvoiceReturnAddress';
import { RefundRequestRows } from './RefundRequestRows';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';
import { useRefundRequest } from './useRefundRequest';
import { useSubmitRefundRequest } from './useSubmitRefundRequest';

interface RefundFormProps {
  params: Params;
  config: RefundFormConfig;
  /** The refundable items and amounts for the kind of request that is selected at first. */
  preview: RefundPreview;
}

const MAX_IMAGES = 5;

export function RefundForm({ params, config, preview }: RefundFormProps) {
  const request = useRefundRequest(params, config, preview);
  const [note, setNote] = useState('');
  const [imageUrls, setImageUrls] = useState<readonly string[]>([]);
  const apply = useSubmitRefundRequest(params, config);
  // Whether the refundable amounts are loading again, because the user has selected another kind of request. The form
  // can't be submitted until then.
  const isPreviewLoading = useLoading('order/getRefundPreview', 'refund/previewSellerRefundOrder');
  const { skuOrderList = [], invoices = [] } = request.preview;
  return (
    <>
      <ScrollView style={styles.form}>
        <View style={styles.section}>
          {skuOrderList.map((line, index) => (
            <OrderItem
              key={line.id}
              line={line}
              tags={<DeliveryTag line={line} />}
              style={[styles.line, index > 0 && styles.separated]}
            />
          ))}
        </View>
        <View style={styles.section}>
          <RefundRequestRows request={request} />
        </View>
        <View style={[styles.section, styles.explanation]}>
          <Text style={font.body}>{request.kind === '3' ? '退货说明' : '退款说明'}</Text>
          <CommentText
            value={note}
            onChangeText={setNote}
            placeholder="请详细描述申请退款/售后的具体原因，文字或图片说明至少填一项，文字说明200字以内哦~"
          />
          <MultiImagePicker
            images={imageUrls.map((url) => ({ url }))}
            maxLength={MAX_IMAGES}
            emptyTip="添加照片"
            onUpload={(url) => setImageUrls((previous) => [...previous, url])}
            onDelete={(position) => setImageUrls(imageUrls.filter((_, index) => index !== position))}
          />
        </View>
        {config.hasInvoice && Number(invoices[0]?.detail?.type) === InvoiceType.vat && (
          <InvoiceReturnAddress />
        )}
      </ScrollView>
      <FullButton
        text="提交"
        style={styles.submit}
        onPress={() =>
          isPreviewLoading || warnIfUploading() ? undefined : apply(request, { note, imageUrls })
        }
      />
    </>
  );
}

const styles = createStyles({
  form: { flex: 1 },
  section: { marginBottom: space.sm, backgroundColor: colors.white },
  line: { marginHorizontal: space.md },
  separated: { borderTopWidth: 1, borderTopColor: colors.line },
  explanation: { gap: space.md, padding: space.md },
  submit: { backgroundColor: colors.red },
});

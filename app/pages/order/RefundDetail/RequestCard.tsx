import { ImageGrid } from 'app/components/imageViewer/ImageGrid';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { parseJson } from 'app/core/parse';
import type { AfterSaleRecord } from 'app/domain/afterSale';
import { refundResonMap, refundTypeTexts } from 'app/domain/afterSale/texts';
import { DetailCard, OrderInfoRow } from '../DetailCard';

/** The buyer's request and its reason. If the seller has rejected it, their reason is shown first. */
export function RequestCard({ refund: { afterSale, afterSaleDetail } }: { refund: AfterSaleRecord }) {
  const { id, type, reasonType, extra } = afterSale;
  const { buyerNote, sellerNote, imagesJson } = afterSaleDetail ?? {};
  const kindText = type === 3 ? '退货' : '退款';
  const imageUrls = parseJson<string[]>(imagesJson, []);
  const rows = [
    { title: `${kindText}原因`, value: refundResonMap[reasonType], numberOfLines: 9 },
    { title: '申请类型', value: refundTypeTexts[type] },
    { title: `${kindText}编号`, value: id },
    { title: '退货数量', value: extra?.quantity },
    { title: `${kindText}说明`, value: buyerNote, numberOfLines: 15 },
  ];
  return (
    <>
      {!!sellerNote && (
        <DetailCard title="卖家拒绝原因">
          <Text numberOfLines={15} style={font.body}>
            {sellerNote}
          </Text>
        </DetailCard>
      )}
      <DetailCard title="退款信息">
        {rows.map(
          ({ title, value, numberOfLines }) =>
            !!value && (
              <OrderInfoRow key={title} title={`${title}：`} numberOfLines={numberOfLines}>
                {value}
              </OrderInfoRow>
            ),
        )}
        {imageUrls.length > 0 && (
          <>
            <Text style={styles.caption}>上传图片：</Text>
            <ImageGrid urls={imageUrls} columns={5} />
          </>
        )}
      </DetailCard>
    </>
  );
}

const styles = createStyles({ caption: { ...font.aside, paddingTop: space.xs, paddingBottom: space.sm } });

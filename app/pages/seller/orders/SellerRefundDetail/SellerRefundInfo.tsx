import { ImageGrid } from 'app/components/imageViewer/ImageGrid';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { formatPrice } from 'app/core/format/money';
import { parseJson } from 'app/core/parse';
import { refundResonMap, refundTypeTexts } from 'app/domain/afterSale/texts';
import type { SellerRefund } from 'app/domain/sellerOrder';
import { DetailCard, OrderInfoRow } from '../../../order/DetailCard';

/**
 * Texts of `refundRebateSettleStatus`, the status of the commission that a refund deducts. The codes differ from those
 * of other commission statuses.
 */
const commissionStatusTexts: Partial<Record<number, string>> = {
  1: '待结算',
  2: '应结算',
  3: '已结算',
  4: '无佣金',
};

/** The reasons for the request and for its rejection, and the commission that it deducts. */
export function SellerRefundInfo({ request }: { request: SellerRefund }) {
  const { afterSale, afterSaleDetail, refundRebateInfo } = request;
  const { type, reasonType, extra } = afterSale;
  const { sellerNote, buyerNote, imagesJson } = afterSaleDetail ?? {};
  const kindText = type === 3 ? '退货' : '退款';
  return (
    <>
      {!!sellerNote && (
        <DetailCard title="拒绝原因">
          <Text numberOfLines={5} style={font.body}>
            {sellerNote}
          </Text>
        </DetailCard>
      )}
      <DetailCard title={`${kindText}信息`}>
        <OrderInfoRow title={`${kindText}原因: `}>{refundResonMap[reasonType]}</OrderInfoRow>
        <OrderInfoRow title="退款类型: ">{refundTypeTexts[type]}</OrderInfoRow>
        {!!extra?.quantity && <OrderInfoRow title="退货数量: ">{extra.quantity}</OrderInfoRow>}
        {!!buyerNote && (
          <OrderInfoRow title={`${kindText}说明:`} numberOfLines={5}>
            {buyerNote}
          </OrderInfoRow>
        )}
        <ImageGrid urls={parseJson<string[]>(imagesJson, [])} columns={5} />
      </DetailCard>
      {refundRebateInfo && (
        <DetailCard title="扣除佣金信息">
          <OrderInfoRow title="扣除佣金总额: ">¥{formatPrice(refundRebateInfo.refundRebate)}</OrderInfoRow>
          <OrderInfoRow title="扣除佣金状态: ">
            {commissionStatusTexts[refundRebateInfo.refundRebateSettleStatus]}
          </OrderInfoRow>
        </DetailCard>
      )}
    </>
  );
}

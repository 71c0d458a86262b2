import { PictureTiles } from 'app/components/imageViewer/PictureTiles';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { formatPrice } from 'app/core/format/money';
import { parseJson } from 'app/core/parse';
import { refundResonMap, requestTypes } from 'app/records/afterSale/texts';
import type { SellerRefund } from 'app/records/sale';
import { DetailCard, OrderInfoRow } from '../../DetailCard';

/** How far the commission is that a request takes back; this list has a count of its own. */
const rebateStates: Partial<Record<number, string>> = { 1: '待结算', 2: '应结算', 3: '已结算', 4: '无佣金' };

/** What the buyer wants and why, why it was refused, and what it takes of the commission. */
export function SoldRequestInfo({ request }: { request: SellerRefund }) {
  const { afterSale, afterSaleDetail, refundRebateInfo } = request;
  const { type, reasonType, extra } = afterSale;
  const { sellerNote, buyerNote, imagesJson } = afterSaleDetail ?? {};
  const word = type === 3 ? '退货' : '退款';
  return (
    <>
      {!!sellerNote && (
        <DetailCard title="拒绝原因">
          <Text numberOfLines={5} style={font.body}>
            {sellerNote}
          </Text>
        </DetailCard>
      )}
      <DetailCard title={`${word}信息`}>
        <OrderInfoRow title={`${word}原因: `}>{refundResonMap[reasonType]}</OrderInfoRow>
        <OrderInfoRow title="退款类型: ">{requestTypes[type]}</OrderInfoRow>
        {!!extra?.quantity && <OrderInfoRow title="退货数量: ">{extra.quantity}</OrderInfoRow>}
        {!!buyerNote && (
          <OrderInfoRow title={`${word}说明:`} numberOfLines={5}>
            {buyerNote}
          </OrderInfoRow>
        )}
        <PictureTiles addresses={parseJson<string[]>(imagesJson, [])} columns={5} />
      </DetailCard>
      {refundRebateInfo && (
        <DetailCard title="扣除佣金信息">
          <OrderInfoRow title="扣除佣金总额: ">¥{formatPrice(refundRebateInfo.refundRebate)}</OrderInfoRow>
          <OrderInfoRow title="扣除佣金状态: ">
            {rebateStates[refundRebateInfo.refundRebateSettleStatus]}
          </OrderInfoRow>
        </DetailCard>
      )}
    </>
  );
}

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { sameId } from 'app/core/id';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import { useItem } from '../ItemContext';

/** The commission that employees, promoters and partner shops earn by selling the variant. */
export function CommissionLines() {
  const promotions = useItem((entry) => entry.promotions);
  const skuId = useItem((entry) => entry.selectedSku?.id);
  const type = useItem((entry) => entry.currentPromotion?.promotion.type);
  const { commissionInfos = [], isLoginAndLdap, isRetailer, showO2oCommissionRate } = promotions;
  if (type === PromotionType.staffPurchase) return null;

  const info =
    commissionInfos.find((row) => row.type === 'sku' && sameId(row.id, skuId)) ??
    commissionInfos.find((row) => row.type === 'item');
  const earnsCommission = (isLoginAndLdap || isRetailer) && type !== PromotionType.companyPurchase;
  if (!earnsCommission && !showO2oCommissionRate) return null;
  return (
    <View style={styles.lines}>
      {earnsCommission && (
        <>
          <Line label="参考佣金" value={`¥${formatPrice(info?.commission ?? 0)}`} />
          <Text numberOfLines={0} style={font.note}>
            (实际佣金按实付金额计算；订单使用内购券不享受佣金)
          </Text>
        </>
      )}
      {showO2oCommissionRate && (
        <Line label="佣金点位" value={`${formatPrice(info?.commissionRate ?? 0)}%`} />
      )}
    </View>
  );
}

const Line = ({ label, value }: { label: string; value: string }) => (
  <Text style={font.small}>
    {label} <Text style={styles.value}>{value}</Text>
  </Text>
);

const styles = createStyles({
  lines: { gap: space.xs, paddingHorizontal: space.md, paddingTop: space.sm },
  value: { color: colors.red },
});

import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { formatPrice } from 'app/core/format/money';
import { useAppState } from 'app/core/store/hooks';
import { getPointsValue } from 'app/domain/checkout/points';

/** Breaks the total down into items, delivery and discounts. */
export function CountSection({ isPledge }: { isPledge: boolean }) {
  const goods = useAppState(({ preorder }) => preorder.feeWithoutPromotions);
  const saved = useAppState(({ preorder }) => preorder.totalDiscount + getPointsValue(preorder.scoreInfo));
  const row = (label: string, value: string) => (
    <ListItem disableBottomBorder extra={<Text style={font.body}>{value}</Text>}>
      {label}
    </ListItem>
  );
  return (
    <>
      {row('商品总价', `¥${formatPrice(goods)}`)}
      {row('运费', '包邮')}
      {!isPledge && row('优惠', `-¥${formatPrice(saved)}`)}
    </>
  );
}

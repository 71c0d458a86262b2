import { formatPrice } from 'app/core/format/money';
import { isTrue, parseJson } from 'app/core/parse';
import type { SkuOrder } from 'app/domain/order';

interface Attribute {
  attrVal?: string;
  attrValue?: string;
}

/** Joins the attributes of a variant, such as "银色/大号". Each endpoint sends them in a different field. */
export function formatAttributes(
  { skuAttrs, skuAttributes, skuAttr }: Partial<SkuOrder>,
  separator = '/',
): string {
  const attributes = skuAttrs?.length ? skuAttrs : parseJson<Attribute[]>(skuAttributes, []);
  const values = attributes.map(({ attrValue, attrVal }) => attrValue || attrVal);
  return (values.length ? values : (skuAttr ?? [])).filter(Boolean).join(separator);
}

/** Price per piece before all discounts. */
export const formatUnitPrice = ({ originFee = 0, quantity = 0 }: Partial<SkuOrder>): string =>
  `¥${formatPrice(originFee / quantity)}`;

/** Kind of an order line that belongs to another one, such as the gift that comes with a refrigerator. */
export type CompanionType = 'gift' | 'warranty';

export function getCompanionType({ extra }: Partial<SkuOrder>): CompanionType | undefined {
  if (isTrue(extra?.isGift)) return 'gift';
  return extra?.itemType === '6' ? 'warranty' : undefined;
}

interface GroupedLines<Line> {
  quorvelSkuOrderAndOperationReforms: { skuOrderAndOperations: Line[] }[];
}

export const getOrderLines = <Line>({
  quorvelSkuOrderAndOperationReforms: groups = [],
}: GroupedLines<Line>) => groups.flatMap(({ skuOrderAndOperations = [] }) => skuOrderAndOperations);

import { Stepper } from 'app/components/kit/Stepper';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Sku } from 'app/domain/item';
import { getMaxLimit, getShownOrderLimit } from 'app/domain/item/skuRules';
import type { CurrentPromotion } from 'app/domain/promotion';
import { View } from 'react-native';

interface QuantityRowProps {
  sku: Sku | null;
  promotion: CurrentPromotion | null;
  purchaseLimit: number;
  quantity: number;
  onChange: (quantity: number) => unknown;
}

export function QuantityRow({ sku, promotion, purchaseLimit, quantity, onChange }: QuantityRowProps) {
  const perOrder = getShownOrderLimit(promotion, sku);
  return (
    <View style={styles.row}>
      <Text style={styles.title}>数量</Text>
      {perOrder ? <Text style={font.note}>{`每单限购${perOrder}件`}</Text> : null}
      <View>
        <Stepper
          shouldUpdateWhileTyping
          value={quantity}
          min={1}
          max={sku ? getMaxLimit(sku, promotion, purchaseLimit) : 1}
          disabled={quantity === 0}
          onChange={onChange}
        />
      </View>
    </View>
  );
}

const styles = createStyles({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.md, gap: space.sm },
  title: { ...font.heading, flex: 1 },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { ItemType } from 'app/domain/item';
import { isLoaded } from 'app/models/item/entry';
import { useItem } from '../ItemContext';

/** Tells the user at the bottom of the screen why the item can't be bought. */
export function StockTip() {
  const isArbitrage = useItem((entry) => entry.isArbitrage);
  const isOutOfStock = useItem(
    (entry) =>
      isLoaded(entry) &&
      !entry.hasStock &&
      !entry.currentPromotion?.isStart &&
      entry.item.item.type !== ItemType.activity,
  );
  if (!isOutOfStock) return null;
  return <Text style={styles.tip}>{isArbitrage ? '需要使用积分兑换' : '该地区暂时无货，非常抱歉！'}</Text>;
}

const styles = createStyles({
  tip: {
    ...font.small,
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 32,
    lineHeight: 32,
    textAlign: 'center',
    color: colors.white,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
});

import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import type { AfterSaleOperation } from 'app/records/afterSale';
import { useCallback } from 'react';
import { View } from 'react-native';
import { SaleForm } from './SaleForm';

export interface Params {
  operate: AfterSaleOperation;
  /** Of the order, or of the line. */
  orderId: Id;
  /** 1 for a whole order. */
  orderType?: Id;
  skuId?: Id;
  itemId?: Id;
}

/** Asks for money back, before the goods are sent or after. */
export default function SaleService({ params }: ScreenProps<Params>) {
  const { operate, orderId, orderType } = params;
  const dispatch = useDispatch();
  const ask = useCallback(
    // What can go back before shipping is what can go back without goods.
    () => dispatch({ type: 'order/getRefundPreview', param: { orderId, orderType, type: '2' } }),
    [dispatch, orderId, orderType],
  );
  return (
    <View style={styles.screen}>
      <Header headerTitle={operate === 'refundApply' ? '申请退款' : '申请售后'} />
      <Answered {...useAnswer(ask)}>{(preview) => <SaleForm params={params} preview={preview} />}</Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });

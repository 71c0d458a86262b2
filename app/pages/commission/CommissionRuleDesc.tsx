import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import { useDispatch } from 'app/core/store/hooks';
import { View } from 'react-native';
import { ProductCommissions, ProductValue } from './ProductCommissions';

/** The server returns pages of this size. */
const PAGE_SIZE = 20;

/** The commission on each product, for employees and promoters. */
export default function CommissionRuleDesc() {
  const dispatch = useDispatch();
  return (
    <ProductCommissions
      note="参考佣金金额=销售价*产品佣金比例，仅供参考。"
      pageSize={PAGE_SIZE}
      fetchPage={(params) => dispatch({ type: 'user/getCommissionRuleDescInfo', payload: { params } })}
    >
      {({ price, commission, commissionRate }) => (
        <>
          <ProductValue name="销售价格" value={`¥${amountFormat(price)}`} />
          <View style={styles.pays}>
            <ProductValue isHighlighted name="参考佣金" value={`¥${amountFormat(commission)}`} />
            <ProductValue isHighlighted name="佣金比例" value={`${amountFormat(commissionRate)}%`} />
          </View>
        </>
      )}
    </ProductCommissions>
  );
}

const styles = createStyles({
  pays: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.md },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import { useDispatch } from 'app/core/store/hooks';
import { View } from 'react-native';
import { ProductCommissions, ProductValue } from './ProductCommissions';

const percent = (rate?: number) => `${amountFormat(rate)}%`;

/** The commission on each product, for partner shops and their promoters. */
export default function O2OCommissionRule() {
  const dispatch = useDispatch();
  return (
    <ProductCommissions
      placeholder="请输入商品型号或商品名称"
      note="佣金额=用户付款额*产品佣金点位。用户使用优惠券等影响付款额，以最终系统记录为准。未签约商品商家不得佣金。"
      fetchPage={(params) => dispatch({ type: 'user/getO2OCommissionRule', payload: { params } })}
    >
      {(product) => (
        <>
          <SignTag isSign={product.isSign} />
          <ProductValue name="销售价格" value={`¥${amountFormat(product.price)}`} />
          <ProductValue name="店主佣金点位" value={percent(product.commissionRate)} />
          <ProductValue name="曜推客贡献佣金点位" value={percent(product.defaultCommissionRate)} />
          <ProductValue name="曜推客佣金点位" value={percent(product.secondCommissionRate)} />
        </>
      )}
    </ProductCommissions>
  );
}

const SignTag = ({ isSign = false }: { isSign?: boolean }) => (
  <View style={[styles.tag, isSign && styles.signed]}>
    <Text style={[styles.tagText, isSign && styles.signedText]}>{isSign ? '已签约' : '未签约'}</Text>
  </View>
);

const styles = createStyles({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: colors.inkFaint,
    borderRadius: theme.radius_xs,
  },
  signed: { borderColor: colors.accent },
  tagText: { ...font.tag, color: colors.inkFaint },
  signedText: { color: colors.accent },
});

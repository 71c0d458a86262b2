import { useRegionPicker } from 'app/components/address/AddressPopup/useRegionPicker';
import { CouponsList } from 'app/components/coupon/CouponsList';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { SearchBar } from 'app/components/search/SearchBar';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { memo } from 'react';

interface CartHeaderProps {
  /** Whether the cart was opened on top of other screens and needs a back button. */
  hasBackButton: boolean;
  editable: boolean;
  onToggleEdit: () => void;
  /** Called after the user has picked another delivery region. */
  onRegionChange: () => void;
}

export const CartHeader = memo(function CartHeader({
  hasBackButton,
  editable,
  onToggleEdit,
  onRegionChange,
}: CartHeaderProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const hasLines = useAppState(({ cart }) => cart.cartList.length > 0);
  const cartCoupon = useAppState(({ cart }) => cart.cartCoupon);
  /** Hide the coupon button until the cart has loaded. Otherwise the edit button would push it aside later. */
  const isCartLoading = useAppState(({ loading }) => !hasLines && loading.effects['cart/getUserCart']);
  const coupons = [...(cartCoupon.shopCoupons ?? []), ...(cartCoupon.itemCoupons ?? [])];

  const pickRegion = useRegionPicker(() => {
    dispatch({ type: 'cart/getUserCart' });
    onRegionChange();
  });
  const showCoupons = () =>
    Popup.show(
      <CouponsList
        coupons={coupons}
        receiveCoupon={(couponId) => dispatch({ type: 'cart/receiveCoupon', payload: { couponId } })}
      />,
    );

  return (
    <SearchBar
      {...(hasBackButton && { leftIcon: 'ic-back' as const, leftExecutionFunction: navigation.goBack })}
      centerComponent={
        <TouchableOpacity style={styles.title} onPress={pickRegion} accessibilityLabel="购物车 更换地址">
          <Iconfont type="ic-address" size={16} color={colors.ink} />
          <Text style={font.headline}>购物车</Text>
        </TouchableOpacity>
      }
      rightExtraComponent={
        coupons.length > 0 &&
        !isCartLoading && (
          <TouchableOpacity hitSlop={space.md} onPress={showCoupons}>
            <Text style={styles.coupons}>领券</Text>
          </TouchableOpacity>
        )
      }
      {...(hasLines && {
        rightSvgTxt: editable ? '完成' : '编辑',
        rightExecutionFunction: onToggleEdit,
      })}
    />
  );
});

const styles = createStyles({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs, height: 44 },
  coupons: { marginRight: space.md, color: colors.red, fontWeight: '400' },
});

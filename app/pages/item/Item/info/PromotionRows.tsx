import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { CouponsList } from 'app/components/coupon/CouponsList';
import { Image } from 'app/components/kit/Image';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { PromotionsList } from 'app/components/promotion/PromotionsList';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { CancelledError } from 'app/core/store/action';
import { reportFailure } from 'app/core/store/failures';
import { useDispatch } from 'app/core/store/hooks';
import { couponType } from 'app/domain/coupon';
import { ItemType } from 'app/domain/item';
import type { ItemPromotions } from 'app/domain/promotion';
import { excludeType, promotionType } from 'app/domain/promotion/promotionTypes';
import { images } from 'app/images/index';
import { useContext } from 'react';
import { View } from 'react-native';
import { ItemIdContext, useItem } from '../ItemContext';

const getListedPromotions = ({ gitftPromotion, skuPromotions, shopPromotions }: ItemPromotions) =>
  [gitftPromotion.promotion, ...skuPromotions.map(({ promotion }) => promotion), ...shopPromotions]
    .filter((promotion) => promotion !== undefined)
    .filter(({ type }) => !excludeType.includes(type));

/** Rows with the item's promotions and coupons. Pressing a row opens a sheet with the details. */
export function PromotionRows() {
  const itemId: Id = useContext(ItemIdContext);
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const all = useItem((entry) => entry.promotions);
  const type = useItem((entry) => entry.item.item.type);
  if (type === ItemType.activity) return null;

  const promotions = getListedPromotions(all);
  const coupons = [...all.itemCoupons, ...all.shopCoupons];
  const kinds = [...new Set(coupons.map(({ promotion }) => couponType[promotion.type]))].filter(Boolean);

  const receiveCoupon = async (couponId: Id) => {
    const claim = () => dispatch({ type: 'item/receiveCoupon', payload: { itemId, couponId } });
    if (await dispatch({ type: 'user/checkLogin' })) return claim();
    showLoginPopup({
      navigation,
      routeName: 'Item',
      params: { itemId },
      successCallBack: () => void claim().then(() => Toast.info('领取成功'), reportFailure),
    });
    throw new CancelledError();
  };
  const showPromotions = () => Popup.show(<PromotionsList promotions={promotions} />);
  const showCoupons = () => Popup.show(<CouponsList coupons={coupons} receiveCoupon={receiveCoupon} />);

  return (
    <>
      {promotions.length > 0 && (
        <ListItem label="促销" arrow disableBottomBorder onClick={showPromotions}>
          {promotions.map(({ id, name, type: kind }) => (
            <Text key={id} style={font.small}>
              <Text style={styles.kind}>[{promotionType[kind] ?? '活动'}]</Text> {name}
            </Text>
          ))}
        </ListItem>
      )}
      {coupons.length > 0 && (
        <ListItem label="领券" arrow disableBottomBorder onClick={showCoupons}>
          <View style={styles.coupons}>
            {kinds.map((kind) => (
              <Image
                key={kind}
                source={images['item/coupon-badge']}
                resizeMode="stretch"
                style={styles.coupon}
              >
                <Text style={styles.couponText}>{kind}</Text>
              </Image>
            ))}
          </View>
        </ListItem>
      )}
    </>
  );
}

const styles = createStyles({
  kind: { color: colors.red },
  coupons: { flexDirection: 'row', gap: space.sm },
  coupon: { width: 70, height: 20 },
  couponText: { fontSize: 11, lineHeight: 20, fontWeight: '400', textAlign: 'center', color: colors.red },
});

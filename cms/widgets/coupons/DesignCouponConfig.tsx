import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getScale } from 'app/components/style/windowSize';
import type { Id } from 'app/core/id';
import { CmsImage } from 'cms/CmsImage';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';
import { useClaimCouponById } from './useClaimCouponById';

interface CouponConfigRecord extends DesignWidgetRecord {
  couponList?: { id?: Id; src?: string }[];
  /** Link to the list of all coupons. */
  couponAddr?: { src?: string; path?: DesignLink };
}

const HEIGHT = 80;

/** Coupon images side by side. Tapping one claims its coupon. */
export default function DesignCouponConfig({ designContext }: WidgetProps<CouponConfigRecord>) {
  const { couponList = [], couponAddr } = designContext;
  const { gotoPage } = useWidgetHost();
  const claim = useClaimCouponById();
  const image = (src?: string) => (
    <CmsImage src={src} style={{ width: '100%', height: HEIGHT * getScale() }} />
  );
  return (
    <View style={styles.row}>
      {couponList.map(({ id, src }, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a coupon can be in the list twice
          key={index}
          style={styles.share}
          accessibilityLabel="领取优惠券"
          onPress={() => claim(id)}
        >
          {image(src)}
        </TouchableOpacity>
      ))}
      {couponAddr && (
        <TouchableOpacity
          style={styles.share}
          accessibilityLabel="更多优惠券"
          onPress={() => gotoPage(couponAddr.path)}
        >
          {image(couponAddr.src)}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = createStyles({ row: { flexDirection: 'row' }, share: { flex: 1 } });

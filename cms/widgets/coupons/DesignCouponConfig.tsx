import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getScale } from 'app/components/style/window';
import type { Id } from 'app/core/id';
import { useWidgetHost } from 'cms/DesignContext';
import { DesignPicture } from 'cms/DesignPicture';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { View } from 'react-native';
import { useNamedCoupon } from './useNamedCoupon';

interface CouponConfigRecord extends DesignWidgetRecord {
  couponList?: { id?: Id; src?: string }[];
  /** The way to all coupons. */
  couponAddr?: { src?: string; path?: DesignLink };
}

const HEIGHT = 80;

/** Coupons in a row: a tap claims one. */
export default function DesignCouponConfig({ designContext }: WidgetProps<CouponConfigRecord>) {
  const { couponList = [], couponAddr } = designContext;
  const { gotoPage } = useWidgetHost();
  const claim = useNamedCoupon();
  const picture = (src?: string) => (
    <DesignPicture src={src} style={{ width: '100%', height: HEIGHT * getScale() }} />
  );
  return (
    <View style={styles.row}>
      {couponList.map(({ id, src }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a coupon may stand twice
        <TouchableOpacity key={place} style={styles.share} onPress={() => claim(id)}>
          {picture(src)}
        </TouchableOpacity>
      ))}
      {couponAddr && (
        <TouchableOpacity style={styles.share} onPress={() => gotoPage(couponAddr.path)}>
          {picture(couponAddr.src)}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = createStyles({ row: { flexDirection: 'row' }, share: { flex: 1 } });

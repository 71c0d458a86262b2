import { useForm } from 'app/components/form/useForm';
import { Button } from 'app/components/kit/Button';
import { FixedTextScale } from 'app/components/kit/textScale';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import { CmsImage } from 'cms/CmsImage';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles, transformScale } from 'cms/styles';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { CaptchaModal } from './CaptchaModal';
import { ClaimField, type ClaimValues } from './ClaimField';
import { useClaimByCode } from './useClaimByCode';

type CouponRecord = DesignWidgetRecord<{
  /** ID of the promotion that the coupon belongs to. */
  id?: Id;
  /** 1 requires a code word, any other value a phone number. */
  type?: unknown;
  height?: string | number;
  /** A color such as "#fff", or the URL of an image. */
  background?: string;
}>;

const parsePercent = (value: unknown) =>
  typeof value === 'string' ? Number.parseInt(value, 10) : Number.NaN;

/** In the page designer, `left` is the center of the row. Converts it to the row's left edge. */
function centerOnLeft(style: ViewStyle): ViewStyle {
  const [left, width] = [parsePercent(style.left), parsePercent(style.width)];
  return Number.isNaN(left + width) ? style : { ...style, left: `${left - width / 2}%` };
}

/** Gives the user a coupon for a code word or a phone number. */
export default function DesignCoupon({ designContext: { content, style } }: WidgetProps<CouponRecord>) {
  const { id = '', type, height, background = '' } = content?.data ?? {};
  const kind = type === 1 ? 'code' : 'phone';
  const ownMobile = useAppState(({ user }) =>
    user.isLogin ? user.userInfo.mobile || user.loginInfo.extra?.mobile || '' : '',
  );
  const form = useForm<ClaimValues>();
  const claim = useClaimByCode(id, kind);
  const isColor = background.includes('#');
  const start = () => {
    if (!/^\d+$/.test(String(id))) return Toast.info('无效活动');
    return claim.start(form);
  };
  return (
    <View
      style={{
        height: transformScale(Number.parseInt(String(height), 10) || undefined),
        backgroundColor: isColor ? background : undefined,
      }}
    >
      {!isColor && <CmsImage src={background} style={StyleSheet.absoluteFill} />}
      <View style={[styles.row, centerOnLeft(getStyles(style, ['input']))]}>
        <FixedTextScale>
          <ClaimField form={form} kind={kind} ownMobile={ownMobile} />
        </FixedTextScale>
        <Button type="primary" size="small" onClick={start}>
          领券
        </Button>
      </View>
      {claim.mobile !== undefined && (
        <CaptchaModal onConfirm={claim.confirmCaptcha} onClose={claim.closeCaptcha} />
      )}
    </View>
  );
}

const styles = createStyles({
  row: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: space.sm },
});

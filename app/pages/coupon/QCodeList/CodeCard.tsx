import { CouponCard } from 'app/components/coupon/CouponCard';
import { validityOf } from 'app/components/coupon/couponTerms';
import { Social } from 'app/components/thirdPartyApps/Social';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { settings } from 'app/core/settings';
import type { HeldCoupon } from 'app/records/coupon';
import { codeStatusText, isCodeUsable } from 'app/records/coupon/codeStatusText';

interface CodeCardProps {
  coupon: HeldCoupon;
  index: number;
  /** The list in which it stands. */
  place: number;
}

const passOn = () =>
  Social.launchMiniProgram({
    appId: settings.miniProgramId,
    path: '/pages/q-code/q-code-list',
    miniProgramType: '0',
  });

export function CodeCard({ coupon: { promotion, userPromotion }, index, place }: CodeCardProps) {
  const { navigate } = useNavigation();
  const { id, name, extra } = promotion;
  const fate = codeStatusText(userPromotion.status, place);
  const actions = isCodeUsable(userPromotion.status, place)
    ? [
        { title: '立即使用', isPrimary: true, onPress: () => navigate('SearchList', { pids: id }) },
        Social.opensMiniPrograms
          ? { title: extra?.isCommon === '1' ? '分享亲友' : '转赠亲友', onPress: passOn }
          : undefined,
      ]
    : [fate ? { title: fate, isPrimary: true, isDisabled: true } : undefined];
  return (
    <CouponCard
      index={index}
      themeName={place === 0 ? 'black' : 'gray'}
      name={name}
      title={extra?.discountLevel}
      details={[
        { name: '使用条件', value: extra?.restrictions },
        { name: '使用期限', value: validityOf(userPromotion) },
      ]}
      actions={actions}
    />
  );
}

import { CouponCard } from 'app/components/coupon/CouponCard';
import { formatValidity } from 'app/components/coupon/toCouponCardProps';
import { Social } from 'app/components/thirdPartyApps/Social';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { settings } from 'app/core/settings';
import type { UserCoupon } from 'app/domain/coupon';
import { getCodeStatusText, isCodeUsable } from 'app/domain/coupon/getCodeStatusText';

interface CodeCardProps {
  coupon: UserCoupon;
  index: number;
  /** The tab that shows the card, as an index in `couponStates`. */
  tabIndex: number;
}

const openMiniProgram = () =>
  Social.launchMiniProgram({
    appId: settings.miniProgramId,
    path: '/pages/q-code/q-code-list',
    miniProgramType: '0',
  });

export function CodeCard({ coupon: { promotion, userPromotion }, index, tabIndex }: CodeCardProps) {
  const { navigate } = useNavigation();
  const { id, name, extra } = promotion;
  const statusText = getCodeStatusText(userPromotion.status, tabIndex);
  const actions = isCodeUsable(userPromotion.status, tabIndex)
    ? [
        { title: '立即使用', isPrimary: true, onPress: () => navigate('SearchList', { pids: id }) },
        Social.canOpenMiniPrograms
          ? { title: extra?.isCommon === '1' ? '分享亲友' : '转赠亲友', onPress: openMiniProgram }
          : undefined,
      ]
    : [statusText ? { title: statusText, isPrimary: true, isDisabled: true } : undefined];
  return (
    <CouponCard
      index={index}
      themeName={tabIndex === 0 ? 'black' : 'gray'}
      name={name}
      title={extra?.discountLevel}
      details={[
        { name: '使用条件', value: extra?.restrictions },
        { name: '使用期限', value: formatValidity(userPromotion) },
      ]}
      actions={actions}
    />
  );
}

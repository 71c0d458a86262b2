import { Text } from 'app/components/kit/Text';
import { openPageLink } from 'app/components/links/openPageLink';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { ReplaceTag } from 'app/components/webPage/ReplaceTag';
import { formatPrice } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import { useItem } from '../ItemContext';

/** The advertising text of the item. It starts with the cash back for a review, if there is any. */
export function SubTitle({ activityText }: { activityText?: string }) {
  const navigation = useNavigation();
  const advertise = useItem((entry) => entry.item.item.advertise);
  const refundFee = useItem((entry) => entry.promotions.commentPromotion?.behaviorParams?.refundFee);
  const isForCompanies = useItem(({ promotions }) =>
    promotions.skuPromotions.some(({ promotion }) => promotion.type === PromotionType.companyPurchase),
  );
  const isMerchant = useAppState(
    ({ user }) => user.isLogin && Number(user.loginInfo.extra?.o2oShopId ?? 0) > 1,
  );
  const tip = refundFee && !isMerchant ? `[评价返现${formatPrice(refundFee)}元]` : undefined;
  const subTitle = activityText || advertise;
  if (subTitle ? isForCompanies : !tip) return null;
  return (
    <View style={styles.line}>
      {subTitle ? (
        <ReplaceTag
          subTitle={subTitle}
          commentTip={tip}
          advertiseJump={(href) => openPageLink(href, navigation)}
        />
      ) : (
        <Text style={styles.tip}>{tip}</Text>
      )}
    </View>
  );
}

const styles = createStyles({
  line: { paddingTop: space.xs, paddingHorizontal: space.md },
  tip: { ...font.small, color: colors.red },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useAsked } from 'app/core/store/hooks';

/** From which purchase on a new member brings a reward. */
export function RewardRule() {
  const { minPrice } = useAsked({ type: 'member/getMemberRewardInfo' }).answer ?? {};
  return (
    <Text numberOfLines={5} style={styles.rule}>
      会员奖励规则：每位会员第一次实际付款金额满{minPrice === undefined ? '...' : minPrice / 100}
      元可获得会员奖励。
    </Text>
  );
}

const styles = createStyles({
  rule: { ...font.note, padding: space.md, color: colors.orange, backgroundColor: colors.yellowPale },
});

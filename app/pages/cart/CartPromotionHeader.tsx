import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { PromotionsList } from 'app/components/promotion/PromotionsList';
import { PromotionTag } from 'app/components/promotion/PromotionTag';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Promotion } from 'app/domain/promotion';
import { PromotionType, promotionType } from 'app/domain/promotion/promotionTypes';

/** Promotions that depend on the amount spent. Their header has a button that lists more items to reach that amount. */
const TIERED_PROMOTIONS: number[] = [
  PromotionType.spendAndSave,
  PromotionType.couponsBack,
  PromotionType.cashBack,
];

/** Shows the first shop promotion of a cart line. Pressing it lists all of them. */
export function CartPromotionHeader({ promotions }: { promotions: Promotion[] }) {
  const navigation = useNavigation();
  const [{ id, name, type }] = promotions;
  const showAll = () => Popup.show(<PromotionsList promotions={promotions} showSearch />);
  return (
    <TouchableOpacity style={styles.header} hitSlop={space.sm} accessibilityRole="link" onPress={showAll}>
      <PromotionTag>{promotionType[type] ?? name}</PromotionTag>
      <Text style={styles.name}>{name}</Text>
      <Iconfont type="ic-skip-right" size={12} color={colors.inkSoft} />
      {TIERED_PROMOTIONS.includes(type) && (
        <TouchableOpacity
          hitSlop={space.md}
          style={styles.more}
          onPress={() => navigation.navigate('SearchList', { pids: String(id), name })}
        >
          <Text style={styles.moreText}>去凑单</Text>
        </TouchableOpacity>
      )}
    </TouchableOpacity>
  );
}

const styles = createStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingTop: space.md,
    paddingHorizontal: space.md,
  },
  name: { ...font.note, flexShrink: 1 },
  more: {
    marginLeft: 'auto',
    paddingLeft: space.sm,
    borderLeftWidth: 1,
    borderColor: colors.outline,
  },
  moreText: { ...font.small, color: colors.red },
});

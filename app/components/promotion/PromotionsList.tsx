import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Empty } from 'app/components/list/Empty';
import { PromotionTag } from 'app/components/promotion/PromotionTag';
import { SheetFrame } from 'app/components/sheet/SheetFrame';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/windowSize';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Promotion } from 'app/domain/promotion';
import { promotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';

interface PromotionsListProps {
  promotions: Promotion[];
  /** Adds a link to the products of each promotion. */
  showSearch?: boolean;
}

const ROW_HEIGHT = 90;
const PATTERN = 'M.D h:m:s';

/** Bottom sheet with the promotions of an item, or of a shop in the cart. */
export function PromotionsList({ promotions, showSearch = false }: PromotionsListProps) {
  const navigation = useNavigation();
  const search = ({ id, name }: Promotion) => navigation.navigate('SearchList', { pids: String(id), name });
  const height = Math.min(promotions.length * ROW_HEIGHT, getWindowHeight() * 0.6);
  return (
    <SheetFrame title="促销" style={styles.frame}>
      {promotions.length === 0 ? (
        <Empty text="暂无活动" button={false} />
      ) : (
        <ScrollView style={{ height }}>
          {promotions.map((promotion) => (
            <View key={promotion.id} style={styles.row}>
              <PromotionTag>{promotionType[promotion.type] ?? promotion.name}</PromotionTag>
              <View style={styles.texts}>
                <Text numberOfLines={4} style={styles.name}>
                  {promotion.name}
                </Text>
                <Text style={font.note}>
                  {[promotion.startAt, promotion.endAt].map((time) => formatDate(time, PATTERN)).join('~')}
                </Text>
              </View>
              {showSearch && (
                <TouchableOpacity hitSlop={space.md} onPress={() => search(promotion)}>
                  <Text style={styles.search}>去凑单</Text>
                </TouchableOpacity>
              )}
            </View>
          ))}
        </ScrollView>
      )}
    </SheetFrame>
  );
}

const styles = createStyles({
  frame: { height: 'auto', minHeight: 200 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: ROW_HEIGHT,
    marginHorizontal: space.lg,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  texts: { flex: 1, gap: space.xs },
  name: { lineHeight: 20 },
  search: { ...font.small, color: colors.red },
});

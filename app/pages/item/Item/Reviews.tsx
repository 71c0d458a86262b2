import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { memo } from 'react';
import { View } from 'react-native';
import { useItem } from './ItemContext';

const BEST_SCORE = 5;

/** How many percent of the reviews are good. */
export const commentRateOf = (describe?: number) =>
  Math.round(Number((describe || BEST_SCORE).toFixed(4)) * (100 / BEST_SCORE));

/** What buyers say, in a few words, and the way to all of it. */
export const Reviews = memo(() => {
  const navigation = useNavigation();
  const itemId = useItem((entry) => entry.item.item.id);
  const { count = '', describe } = useItem((entry) => entry.commentsInfo);
  const hasComment = useItem((entry) => entry.commentBest.comment !== undefined);
  const commentRate = commentRateOf(describe);
  const openAll = () => navigation.navigate('ItemComments', { itemId, hasComment, commentRate });
  return (
    <View style={styles.block}>
      <TouchableOpacity style={styles.row} onPress={openAll}>
        <Text style={styles.title}>{`用户评价(${count})`}</Text>
        {hasComment && (
          <Text style={styles.rate}>
            好评率 <Text style={styles.percent}>{`${commentRate}%`}</Text>
          </Text>
        )}
        <Iconfont type="ic-skip-right" size={14} color={theme.color_text_placeholder} />
      </TouchableOpacity>
    </View>
  );
});

const styles = createStyles({
  block: { backgroundColor: theme.white },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.md, gap: space.xs },
  title: { flex: 1, fontSize: 14, fontWeight: '500' },
  rate: { fontSize: 12, color: theme.color_text_secondary },
  percent: { color: theme.red },
});

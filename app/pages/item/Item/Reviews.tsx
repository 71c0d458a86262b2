import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { ItemComment } from 'app/components/review/ItemComment';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { CommentSummary } from 'app/records/review';
import { getScore } from 'app/records/review/reviewer';
import { memo, useContext } from 'react';
import { View } from 'react-native';
import { ItemIdContext, useItem } from './ItemContext';

const PERCENT_OF_A_POINT = 20;

/** How many percent of the reviews are good. */
export const commentRateOf = (summary: CommentSummary) =>
  Math.round(Number(getScore(summary, 'describe')) * PERCENT_OF_A_POINT);

interface ReviewsProps {
  openImageViewer: (pictures: { url: string }[]) => void;
}

/** What buyers say, in a few words, and the way to all of it. */
export const Reviews = memo(({ openImageViewer }: ReviewsProps) => {
  const navigation = useNavigation();
  const itemId = useContext(ItemIdContext);
  const summary = useItem((entry) => entry.commentsInfo);
  const best = useItem((entry) => entry.commentBest.comment);
  const tags = useItem((entry) => entry.commentsTagsList);
  const commentRate = commentRateOf(summary);
  const openAll = () => navigation.navigate('ItemComments', { itemId, commentRate });
  return (
    <View style={styles.block}>
      <TouchableOpacity style={styles.row} onPress={openAll}>
        <Text style={styles.title}>{`用户评价(${summary.count ?? ''})`}</Text>
        {best && (
          <Text style={font.note}>
            好评率 <Text style={styles.percent}>{`${commentRate}%`}</Text>
          </Text>
        )}
        <Iconfont type="ic-skip-right" size={14} color={colors.inkFaint} />
      </TouchableOpacity>
      {best && (
        <ItemComment
          comment={best}
          tags={tags}
          openImageViewer={openImageViewer}
          jumpItemComments={openAll}
        />
      )}
    </View>
  );
});

const styles = createStyles({
  block: { backgroundColor: colors.white },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.md, gap: space.xs },
  title: { ...font.heading, flex: 1 },
  percent: { color: colors.red },
});

import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { ItemComment } from 'app/components/review/ItemComment';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { CommentSummary } from 'app/domain/review';
import { getScore } from 'app/domain/review/reviewer';
import { memo, useContext } from 'react';
import { View } from 'react-native';
import { ItemIdContext, useItem } from '../ItemContext';

const PERCENT_PER_STAR = 20;

/** Returns the percentage of positive reviews, which is derived from the average number of stars. */
const getPositiveRate = (summary: CommentSummary) =>
  Math.round(Number(getScore(summary, 'describe')) * PERCENT_PER_STAR);

interface ReviewsProps {
  openImageViewer: (images: { url: string }[]) => void;
}

/** The best review and the percentage of positive ones, with a link to all reviews. */
export const Reviews = memo(({ openImageViewer }: ReviewsProps) => {
  const navigation = useNavigation();
  const itemId = useContext(ItemIdContext);
  const summary = useItem((entry) => entry.commentsInfo);
  const best = useItem((entry) => entry.commentBest.comment);
  const tags = useItem((entry) => entry.commentsTagsList);
  const commentRate = getPositiveRate(summary);
  const openAll = () => navigation.navigate('ItemComments', { itemId, commentRate });
  return (
    <View style={styles.block}>
      <ListItem
        arrow
        disableBottomBorder
        extra={
          best && (
            <Text style={font.note}>
              好评率 <Text style={styles.percent}>{`${commentRate}%`}</Text>
            </Text>
          )
        }
        onClick={openAll}
      >
        <Text style={font.heading}>{`用户评价(${summary.count ?? ''})`}</Text>
      </ListItem>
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
  percent: { color: colors.red },
});

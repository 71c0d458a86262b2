import { Text } from 'app/components/kit/Text';
import { SmallBought } from 'app/components/order/SmallBought';
import { Stars } from 'app/components/review/Stars';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { isTrue } from 'app/core/parse';
import { formatAttributes } from 'app/domain/order/lines';
import type { Comment, ReviewRow } from 'app/domain/review';
import { getScore } from 'app/domain/review/reviewer';
import { View } from 'react-native';

interface PurchasedLineProps {
  row: ReviewRow;
  /** Reloads the list without changing its scroll position. */
  refresh: () => unknown;
}

/** A purchased item with buttons to write, read or extend its review. */
export function PurchasedLine({ row, refresh }: PurchasedLineProps) {
  const { skuOrder, orderCommentWithReply: review, canAddComment } = row;
  const { id, itemId, itemName, skuImage } = skuOrder;
  const { navigate } = useNavigation();
  const write = (isPursue: boolean) =>
    navigate('EvaluationPublish', { skuOrder, itemId, isPursue, fetchData: refresh });
  const read = () => navigate('EvaluationDetail', { orderId: id, skuOrder, fetchData: refresh });

  const writeReview = { text: '评价晒单', color: colors.red, onPress: () => write(false) };
  const writeFollowUp = { text: '追加评价', color: colors.red, onPress: () => write(true) };
  const viewReview = { text: '查看评价', color: colors.ink, borderColor: colors.outline, onPress: read };
  const canFollowUp = review?.replies && isTrue(canAddComment);
  return (
    <View style={styles.row}>
      <SmallBought
        itemInfo={{ skuImage, itemName, attrText: formatAttributes(skuOrder) }}
        renderSecondLine={review && (() => <ReviewLine comment={review.comment} />)}
        btns={review ? [viewReview, ...(canFollowUp ? [writeFollowUp] : [])] : [writeReview]}
      />
    </View>
  );
}

const ReviewLine = ({ comment }: { comment: Comment }) => (
  <View style={styles.review}>
    <Stars score={Number(getScore(comment, 'describe'))} />
    <Text style={font.note}>{formatDate(comment.createdAt)}</Text>
  </View>
);

const styles = createStyles({
  row: { borderBottomWidth: 1, borderBottomColor: colors.line },
  review: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
});

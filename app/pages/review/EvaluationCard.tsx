import { toItemParams } from 'app/components/item/card/toItemParams';
import { Avatar } from 'app/components/kit/Avatar';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { ComponentTag } from 'app/components/review/ComponentTag';
import { getCommentsGropuSort } from 'app/components/review/getCommentsGropuSort';
import { ReviewEntry } from 'app/components/review/ReviewEntry';
import { Stars } from 'app/components/review/Stars';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { formatAttributes } from 'app/domain/order/lines';
import type { Comment, CommentRow } from 'app/domain/review';
import type { ReviewedLine } from 'app/domain/review/ownReviews';
import { getScore } from 'app/domain/review/reviewer';
import { View } from 'react-native';

interface EvaluationCardProps {
  review: CommentRow;
  skuOrder?: ReviewedLine;
}

/** The user's own review, with the follow-ups, the replies and the reviewed item. */
export const EvaluationCard = ({ review, skuOrder }: EvaluationCardProps) => (
  <>
    <View style={styles.card}>
      <ReviewAuthor comment={review.comment} attributes={formatAttributes(skuOrder ?? {})} />
      <ComponentTag
        tagList={(review.comment.commentTags ?? []).map(({ id, tagName }) => ({ id, name: tagName }))}
        layer={ALL_ROWS}
      />
      {getCommentsGropuSort(review).map((entry, index) => (
        <ReviewEntry
          key={entry.id}
          entry={entry}
          followUp={index > 0 ? { text: followUpText(entry) } : undefined}
        >
          <Text numberOfLines={29} style={styles.context}>
            {entry.context}
          </Text>
        </ReviewEntry>
      ))}
    </View>
    {skuOrder && <ReviewedItem skuOrder={skuOrder} />}
  </>
);

const followUpText = ({ extra }: Comment) => (Number(extra?.days) ? `${extra?.days}天后追评` : '当天追评');

function ReviewAuthor({ comment, attributes }: { comment: Comment; attributes: string }) {
  const { userAvatar, userName = '', createdAt } = comment;
  return (
    <View style={styles.author}>
      <Avatar url={userAvatar} size={AVATAR_SIZE} />
      <View style={styles.texts}>
        <View style={styles.names}>
          <Text style={styles.name}>{userName.split('@')[0] || userName}</Text>
          <Stars score={Number(getScore(comment, 'describe'))} />
        </View>
        <Text numberOfLines={2} style={font.note}>
          {formatDate(createdAt)}
          {attributes && `  规格：${attributes}`}
        </Text>
      </View>
    </View>
  );
}

/** Opens the item screen, passing on the known data so that it can be shown while the item loads. */
function ReviewedItem({ skuOrder }: { skuOrder: ReviewedLine }) {
  const { itemId, itemName, skuImage, originFee, quantity } = skuOrder;
  const { navigate } = useNavigation();
  const price = originFee / (quantity || 1);
  const card = { id: itemId, name: itemName, mainImage: skuImage, lowPrice: price, highPrice: price };
  return (
    <TouchableOpacity
      style={styles.reviewedItem}
      onPress={() => navigate('Item', toItemParams(card, IMAGE_SIZE))}
    >
      <Image source={{ uri: skuImage }} style={styles.image} />
      <Text numberOfLines={2} style={styles.itemName}>
        {itemName}
      </Text>
    </TouchableOpacity>
  );
}

const ALL_ROWS = 10;
const AVATAR_SIZE = 36;
const IMAGE_SIZE = 64;

const styles = createStyles({
  card: { gap: space.sm, padding: space.md, backgroundColor: colors.white },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  texts: { flex: 1, gap: space.xs },
  names: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { ...font.body, flex: 1 },
  context: { ...font.body, lineHeight: 20 },
  reviewedItem: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    marginTop: space.sm,
    padding: space.md,
    backgroundColor: colors.white,
  },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: theme.radius_sm },
  itemName: { ...font.body, flex: 1, lineHeight: 20 },
});

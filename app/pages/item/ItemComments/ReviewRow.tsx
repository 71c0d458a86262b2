import { Avatar } from 'app/components/kit/Avatar';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { getCommentsGropuSort } from 'app/components/review/getCommentsGropuSort';
import { ReviewEntry } from 'app/components/review/ReviewEntry';
import { Stars } from 'app/components/review/Stars';
import { TextFoldComponent } from 'app/components/review/TextFoldComponent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { dateFormat } from 'app/core/format/date';
import type { CommentRow } from 'app/domain/review';
import { getScore, handleName } from 'app/domain/review/reviewer';
import { images } from 'app/images';
import { View } from 'react-native';

/** A buyer's review with all follow-ups and replies. */
export function ReviewRow({ review }: { review: CommentRow }) {
  const { comment } = review;
  const { userAvatar, userName, extra, createdAt, skuAttrs = [] } = comment;
  return (
    <View style={styles.row}>
      <View style={styles.author}>
        <View>
          <Avatar url={userAvatar} size={36} />
          <Image source={images['user/photoFrame']} isNoDefault style={styles.frame} />
        </View>
        <Text style={styles.name}>{handleName(extra?.anonymous, userName)}</Text>
        <Stars score={Number(getScore(comment, 'describe'))} />
      </View>
      <Text style={styles.about}>
        {`${dateFormat(createdAt, 'YYYY-MM-DD HH:mm:ss')}  ${skuAttrs.map(({ attrVal }) => attrVal).join('/')}`}
      </Text>
      {getCommentsGropuSort(review).map((entry, index) => (
        <ReviewEntry
          key={entry.id}
          entry={entry}
          followUp={
            index > 0
              ? { text: `购买${entry.extra?.days ?? ''}天后买家追评`, pattern: 'YYYY-MM-DD HH:mm' }
              : undefined
          }
        >
          <TextFoldComponent context={entry.context} />
        </ReviewEntry>
      ))}
    </View>
  );
}

const styles = createStyles({
  row: {
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  frame: { position: 'absolute', width: 36, height: 36 },
  name: { ...font.body, flex: 1 },
  about: { ...font.note, marginTop: space.xs },
});

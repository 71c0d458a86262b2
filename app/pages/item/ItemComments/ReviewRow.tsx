import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { type AnsweredComment, getCommentsGropuSort } from 'app/components/review/getCommentsGropuSort';
import { ReplyBox } from 'app/components/review/ReplyBox';
import { Stars } from 'app/components/review/Stars';
import { TextFoldComponent } from 'app/components/review/TextFoldComponent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { dateFormat } from 'app/core/format/date';
import { images } from 'app/images';
import type { CommentRow } from 'app/records/review';
import { getScore, handleName } from 'app/records/review/reviewer';
import { useWindowDimensions, View } from 'react-native';

/** One buyer's review with all that followed it. */
export function ReviewRow({ review }: { review: CommentRow }) {
  const { comment } = review;
  const { userAvatar, userName, extra, createdAt, skuAttrs = [] } = comment;
  return (
    <View style={styles.row}>
      <View style={styles.author}>
        <Image source={userAvatar ? { uri: userAvatar } : images['user/avatar']} style={styles.avatar} />
        <Text style={styles.name}>{handleName(extra?.anonymous, userName)}</Text>
        <Stars score={Number(getScore(comment, 'describe'))} />
      </View>
      <Text style={styles.about}>
        {`${dateFormat(createdAt, 'YYYY-MM-DD HH:mm:ss')}  ${skuAttrs.map(({ attrVal }) => attrVal).join('/')}`}
      </Text>
      {getCommentsGropuSort(review).map((entry, index) => (
        <Entry key={entry.id} entry={entry} isFollowUp={index > 0} />
      ))}
    </View>
  );
}

const GAP = 10;
const IN_A_ROW = 3;

function Entry({ entry, isFollowUp }: { entry: AnsweredComment; isFollowUp: boolean }) {
  const { width } = useWindowDimensions();
  const side = Math.floor((width - 60) / IN_A_ROW);
  const { context, images: pictures = [], replyList, extra, createdAt } = entry;
  const open = (index: number) => openImageViewer({ imageUrls: pictures.map(({ url }) => url), index });
  return (
    <View style={styles.entry}>
      {isFollowUp && (
        <View style={styles.followUp}>
          <View style={styles.bar} />
          <Text style={styles.followUpText}>{`购买${extra?.days ?? ''}天后买家追评`}</Text>
          <Text style={styles.about}>{dateFormat(createdAt, 'YYYY-MM-DD HH:mm')}</Text>
        </View>
      )}
      <TextFoldComponent context={context} />
      {pictures.length > 0 && (
        <View style={styles.pictures}>
          {pictures.map(({ url }, index) => (
            <TouchableOpacity key={url} onPress={() => open(index)} accessibilityLabel={`图片${index + 1}`}>
              <Image source={{ uri: url }} resizeMode="cover" style={{ width: side, height: side }} />
            </TouchableOpacity>
          ))}
        </View>
      )}
      {replyList.map((reply) => (
        <ReplyBox key={reply.id} shopName={reply.shopName} context={reply.context} />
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
  avatar: { width: 36, height: 36, borderRadius: 18 },
  name: { ...font.body, flex: 1 },
  about: { ...font.note, marginTop: space.xs, color: colors.inkFaint },
  entry: { marginTop: space.sm },
  followUp: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginBottom: space.xs },
  bar: { width: 2, height: 12, backgroundColor: colors.accent },
  followUpText: { ...font.small, flex: 1, color: colors.accent },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: space.sm },
});

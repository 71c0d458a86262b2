import { Avatar } from 'app/components/kit/Avatar';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { Comment, CommentTag } from 'app/domain/review';
import { handleName } from 'app/domain/review/reviewer';
import { View } from 'react-native';
import { ComponentTag } from './ComponentTag';
import { Stars } from './Stars';

interface ItemCommentProps {
  comment: Comment;
  tags: CommentTag[];
  openImageViewer: (images: { url: string }[]) => void;
  /** Opens the list of all reviews. */
  jumpItemComments: () => unknown;
}

/** A summary of an item's reviews: their tags, and the best review. */
export function ItemComment({ comment, tags, openImageViewer, jumpItemComments }: ItemCommentProps) {
  const { userName, userAvatar, describe, context = '', createdAt, images = [], extra } = comment;
  const [first] = images;
  return (
    <View style={styles.block}>
      <ComponentTag tagList={tags} />
      <View style={styles.card}>
        <TouchableOpacity style={styles.review} onPress={jumpItemComments}>
          <View style={styles.author}>
            <Avatar url={userAvatar} size={36} />
            <View style={styles.names}>
              <Text style={styles.name}>{handleName(extra?.anonymous, userName)}</Text>
              <Stars score={describe} />
            </View>
          </View>
          <Text numberOfLines={2} style={font.body}>
            {context.replace('\n', '')}
          </Text>
          <Text style={styles.date}>{formatDate(createdAt, 'Y-M-D')}</Text>
        </TouchableOpacity>
        {first && (
          <TouchableOpacity onPress={() => openImageViewer(images)} accessibilityLabel="评价图片">
            <Image source={{ uri: first.url }} resizeMode="cover" style={styles.image} />
            <Text style={styles.count}>{`${images.length}张`}</Text>
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

const HEIGHT = 122;

const styles = createStyles({
  block: { paddingHorizontal: 12, paddingBottom: 12 },
  card: {
    height: HEIGHT,
    flexDirection: 'row',
    borderRadius: theme.radius_xs,
    overflow: 'hidden',
    backgroundColor: '#FAFAFA',
  },
  review: { flex: 1, justifyContent: 'space-between', padding: 12 },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  names: { flexShrink: 1, gap: space.xs },
  name: { fontSize: 12, fontWeight: '500', color: colors.inkSoft },
  date: font.note,
  image: { width: 158, height: HEIGHT },
  count: {
    position: 'absolute',
    top: 8,
    right: 8,
    paddingHorizontal: 8,
    ...font.small,
    lineHeight: 18,
    borderRadius: 9,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});

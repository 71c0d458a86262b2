import { ImageGrid } from 'app/components/imageViewer/ImageGrid';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CommentWithReplies } from './getCommentsGropuSort';
import { ReplyBox } from './ReplyBox';

interface ReviewEntryProps {
  entry: CommentWithReplies;
  /** For follow-up reviews: their label, and the format of their date. */
  followUp?: { text: string; pattern?: string };
  /** The text of the review. */
  children: ReactNode;
}

/** A review or a follow-up with its images and the shop's replies. */
export function ReviewEntry({ entry, followUp, children }: ReviewEntryProps) {
  const { images = [], replyList, createdAt } = entry;
  return (
    <View style={styles.entry}>
      {followUp && (
        <View style={styles.followUp}>
          <View style={styles.bar} />
          <Text style={styles.followUpText}>{followUp.text}</Text>
          <Text style={styles.time}>{formatDate(createdAt, followUp.pattern)}</Text>
        </View>
      )}
      {children}
      <ImageGrid urls={images.map(({ url }) => url)} />
      {replyList.map((reply) => (
        <ReplyBox key={reply.id} shopName={reply.shopName} context={reply.context} />
      ))}
    </View>
  );
}

const styles = createStyles({
  entry: { marginTop: space.sm, gap: space.xs },
  followUp: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  bar: { width: 2, height: 12, backgroundColor: colors.accent },
  followUpText: { ...font.small, flex: 1, color: colors.accent },
  time: font.note,
});

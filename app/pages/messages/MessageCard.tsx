import { Iconfont } from 'app/components/kit/Iconfont';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { RejustImg } from 'app/components/kit/RejustImg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Message } from 'app/domain/message';
import { memo } from 'react';
import { View } from 'react-native';

/** Pages of the old website that no longer exist. Links to them are ignored. */
const removedPages = [/buyer\/my-advisory-detail/];

interface MessageCardProps {
  message: Message;
  hasImage: boolean;
  onDelete: (message: Message) => void;
}

export const MessageCard = memo(({ message, hasImage, onDelete }: MessageCardProps) => {
  const navigation = useNavigation();
  const { name, content, image, url = '', read, sendTime } = message;
  const isLinked = url !== '' && !removedPages.some((link) => link.test(url));
  return (
    <OptionalTouchable
      style={styles.card}
      accessibilityRole="link"
      onPress={isLinked ? () => jumpToLink(url, navigation) : undefined}
    >
      <View style={styles.head}>
        <Text style={styles.name}>{name}</Text>
        {!read && <View style={styles.dot} />}
        <TouchableOpacity style={styles.delete} hitSlop={space.sm} onPress={() => onDelete(message)}>
          <Text style={font.note}>删除</Text>
        </TouchableOpacity>
      </View>
      <View style={styles.body}>
        <Text style={font.note}>{formatDate(sendTime, 'M.D h:m')}</Text>
        {hasImage && !!image && <RejustImg image={image} xdistance={getWindowWidth() - 4 * space.md} />}
        <Text numberOfLines={12} style={font.body}>
          {content}
        </Text>
      </View>
      {isLinked && (
        <View style={styles.foot}>
          <Text style={font.aside}>查看详情</Text>
          <Iconfont type="ic-skip-right" size={12} color={colors.inkFaint} />
        </View>
      )}
    </OptionalTouchable>
  );
});

const styles = createStyles({
  card: {
    marginTop: space.md,
    marginHorizontal: space.md,
    paddingHorizontal: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', height: 44 },
  name: { ...font.heading, flexShrink: 1 },
  dot: { width: 6, height: 6, marginLeft: space.xs, borderRadius: 3, backgroundColor: colors.red },
  delete: { marginLeft: 'auto', paddingLeft: space.md },
  body: { gap: space.sm, paddingBottom: space.md },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});

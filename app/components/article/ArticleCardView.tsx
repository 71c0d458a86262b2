import { Image } from 'app/components/kit/Image';
import { RejustImg } from 'app/components/kit/RejustImg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { StyleProp, TextStyle } from 'react-native';
import { View } from 'react-native';
import { ReadCount } from './ReadCount';

interface ArticleCardViewProps {
  imguri?: string;
  typename?: string;
  name?: string;
  articleDesc?: string;
  createdAt?: number;
  readTime?: number;
  /** Puts the image next to the text instead of above it. */
  honrizontal?: boolean;
  typeStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descStyle?: StyleProp<TextStyle>;
  showType?: boolean;
  showName?: boolean;
  showDesc?: boolean;
  showDate?: boolean;
  showRead?: boolean;
  onPress?: () => unknown;
}

/** A card for an article. By default it shows all fields. */
export const ArticleCardView = ({
  imguri,
  typename,
  name,
  articleDesc,
  createdAt,
  readTime,
  honrizontal = false,
  typeStyle,
  titleStyle,
  descStyle,
  showType = true,
  showName = true,
  showDesc = true,
  showDate = true,
  showRead = true,
  onPress,
}: ArticleCardViewProps) => (
  <TouchableOpacity style={styles.card} onPress={onPress}>
    {!honrizontal && !!imguri && <RejustImg image={imguri} />}
    <View style={styles.row}>
      {honrizontal && <Image source={{ uri: imguri }} resizeMode="cover" style={styles.image} />}
      <View style={styles.texts}>
        {showType && <Text style={[font.small, typeStyle]}>{typename}</Text>}
        {showName && <Text style={[font.title, titleStyle]}>{name}</Text>}
        {showDesc && <Text style={[font.note, descStyle]}>{articleDesc}</Text>}
        {(showDate || showRead) && (
          <View style={styles.footer}>
            <Text style={font.note}>{showDate && formatDate(createdAt, 'Y-M-D h:m')}</Text>
            {showRead && <ReadCount article={{ readTime }} />}
          </View>
        )}
      </View>
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  card: { backgroundColor: colors.white, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 15, margin: 12 },
  image: { width: 96, height: 96 },
  texts: { flex: 1, gap: 4 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto' },
});

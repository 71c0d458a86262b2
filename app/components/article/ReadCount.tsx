import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type Article, formatReadCount } from 'app/domain/article';
import { View } from 'react-native';

export const ReadCount = ({ article }: { article: Pick<Article, 'readTime'> }) => (
  <View style={styles.row}>
    <Iconfont type="ic-visible" size={16} color={colors.inkSoft} />
    <Text style={font.note}>{formatReadCount(article)}</Text>
  </View>
);

const styles = createStyles({ row: { flexDirection: 'row', alignItems: 'center', gap: space.xs } });

import { ReadCount } from 'app/components/article/ReadCount';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { Article } from 'app/domain/article';
import { View } from 'react-native';

export const ArticleHeader = ({ article }: { article: Article }) => (
  <View style={styles.head}>
    <Text style={styles.menu}>{article.quorvelMenu?.name}</Text>
    <Text numberOfLines={2} style={font.headline}>
      {article.name}
    </Text>
    <View style={styles.line}>
      <Text style={font.note}>{formatDate(article.updatedAt, 'Y-M-D')}</Text>
      <ReadCount article={article} />
    </View>
  </View>
);

const styles = createStyles({
  head: { gap: space.sm, padding: space.md },
  menu: { ...font.small, color: colors.accent },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});

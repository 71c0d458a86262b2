import { Carousel } from 'app/components/kit/carousel/Carousel';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { Article } from 'app/domain/article';
import { CmsImage } from 'cms/CmsImage';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useState } from 'react';
import { View } from 'react-native';
import { createArticleLink } from './ArticleCard';

type PhotoArticles = DesignWidgetRecord<{
  items?: Pick<Article, 'id' | 'name' | 'mainImage' | 'createdAt'>[];
}>;

const IMAGE_HEIGHT = 148;
const TEXT_HEIGHT = 84;

/** A carousel of articles with their images. */
export default function DesignPhotoArticleLinkage({
  designContext: { content, style },
}: WidgetProps<PhotoArticles>) {
  const { gotoPage } = useWidgetHost();
  const [page, setPage] = useState(0);
  const { items = [] } = content?.data ?? {};
  if (items.length === 0) return null;
  return (
    <View style={getStyles(style, ['margin'])}>
      <Carousel infinite dots={false} afterChange={setPage} style={styles.pages}>
        {items.map(({ id, name, mainImage, createdAt }) => (
          <TouchableOpacity key={id} onPress={() => gotoPage(createArticleLink(id))}>
            <CmsImage src={mainImage} resizeMode="cover" style={styles.image} />
            <View style={styles.text}>
              <Text numberOfLines={2} style={font.small}>
                {name}
              </Text>
              <Text style={font.note}>{formatDate(createdAt, 'Y-M-D')}</Text>
            </View>
          </TouchableOpacity>
        ))}
      </Carousel>
      <View style={styles.dots} pointerEvents="none">
        {items.map(({ id }, index) => (
          <View key={id} style={[styles.dot, index === page && styles.activeDot]} />
        ))}
      </View>
    </View>
  );
}

const styles = createStyles({
  pages: { height: IMAGE_HEIGHT + TEXT_HEIGHT },
  image: { width: '100%', height: IMAGE_HEIGHT },
  text: {
    height: TEXT_HEIGHT,
    justifyContent: 'space-between',
    padding: space.md,
    backgroundColor: colors.white,
  },
  dots: { position: 'absolute', top: 130, right: space.md, flexDirection: 'row', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.white },
  activeDot: { backgroundColor: colors.accent },
});

import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { MaterialItem } from 'app/domain/material';
import { getCoverImage } from 'app/domain/material/library';
import { View } from 'react-native';

interface MaterialRowProps {
  material: MaterialItem;
  isArticle: boolean;
  /** Called when the user returns from the material. */
  onReturn?: () => void;
}

/** A row for a material. Tapping it opens the material. */
export function MaterialRow({ material, isArticle, onReturn }: MaterialRowProps) {
  const { navigate } = useNavigation();
  const { id } = material;
  if (isArticle) {
    return (
      <TouchableOpacity style={styles.article} onPress={() => navigate('ArticleDetail', { id })}>
        <MaterialArticleCard material={material} />
      </TouchableOpacity>
    );
  }
  return (
    <TouchableOpacity style={styles.card} onPress={() => navigate('MaterialInfo', { id, refresh: onReturn })}>
      <MaterialCard material={material} />
    </TouchableOpacity>
  );
}

const MaterialCard = ({ material }: { material: MaterialItem }) => (
  <>
    <Image source={{ uri: getCoverImage(material) }} resizeMode="cover" style={styles.image} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text style={styles.title}>{material.title}</Text>
        <NewTag material={material} />
      </View>
      <Text numberOfLines={2} style={font.note}>
        {material.subtitle}
      </Text>
    </View>
  </>
);

const MaterialArticleCard = ({ material }: { material: MaterialItem }) => (
  <>
    <Image source={{ uri: getCoverImage(material) }} resizeMode="cover" style={styles.banner} />
    <View style={styles.line}>
      <Text numberOfLines={2} style={styles.menu}>
        {material.atype}
      </Text>
      <NewTag material={material} />
    </View>
    <Text style={font.title}>{material.title}</Text>
    <View style={styles.ends}>
      <Text style={font.note}>{formatDate(material.updatedAt, 'Y-M-D h:m')}</Text>
      <View style={styles.line}>
        <Iconfont type="ic-visible" size={14} />
        <Text style={font.note}>{material.readNum}</Text>
      </View>
    </View>
  </>
);

const NewTag = ({ material }: { material: MaterialItem }) =>
  material.read === 0 && (
    <View style={styles.tag}>
      <Text style={styles.tagText}>最新</Text>
    </View>
  );

const box = { marginTop: space.sm, padding: space.md, backgroundColor: colors.white } as const;

const styles = createStyles({
  card: { ...box, flexDirection: 'row', gap: space.md },
  image: { width: 108, height: 108, borderRadius: theme.radius_sm },
  texts: { flex: 1, gap: space.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  title: { ...font.title, flexShrink: 1 },
  article: { ...box, gap: space.sm },
  banner: { width: '100%', height: 202, borderRadius: theme.radius_sm },
  menu: { ...font.small, flexShrink: 1, color: colors.accent },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  tag: { paddingHorizontal: 5, borderRadius: 7, backgroundColor: colors.red },
  tagText: { ...font.tag, color: colors.white },
});

import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { FavouriteCategory } from 'app/domain/search';
import { useWindowDimensions, View } from 'react-native';

interface SearchShortcutsProps {
  categoryFavour: readonly FavouriteCategory[];
  /** URL of the banner's image. */
  image?: string;
  onImagePress: () => unknown;
  onCategoryPress: (id: number) => unknown;
}

/** A banner, and the categories that the user may be interested in. */
export function SearchShortcuts({
  categoryFavour,
  image,
  onImagePress,
  onCategoryPress,
}: SearchShortcutsProps) {
  const { width } = useWindowDimensions();
  return (
    <>
      {image && (
        <TouchableOpacity style={styles.banner} onPress={onImagePress} accessibilityLabel="活动">
          <Image
            source={{ uri: image }}
            mode="fill"
            resizeMode="cover"
            style={[styles.image, { width: width - 2 * space.md }]}
          />
        </TouchableOpacity>
      )}
      {categoryFavour.length > 0 && (
        <View style={styles.categories}>
          <Text style={styles.title}>常用分类</Text>
          <ScrollView horizontal contentContainerStyle={styles.row}>
            {categoryFavour.map(({ current: { id, name } }) => (
              <TouchableOpacity key={id} style={styles.category} onPress={() => onCategoryPress(id)}>
                <Text numberOfLines={2} style={[styles.name, name.length === 4 && styles.twoByTwo]}>
                  {name}
                </Text>
              </TouchableOpacity>
            ))}
          </ScrollView>
        </View>
      )}
    </>
  );
}

const styles = createStyles({
  banner: { alignItems: 'center', paddingBottom: space.xl },
  image: { height: 80, borderRadius: theme.radius_sm },
  categories: { gap: space.md, paddingBottom: space.xl },
  title: { paddingHorizontal: space.md, fontWeight: '500' },
  row: { gap: space.md, paddingHorizontal: space.md },
  category: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: 24,
    backgroundColor: colors.background,
  },
  name: { ...font.small, lineHeight: 16, textAlign: 'center' },
  twoByTwo: { width: 26 },
});

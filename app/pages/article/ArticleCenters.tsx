import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';

/** All article topics. Tapping a topic lists its articles. */
export default function ArticleCenters({ navigation }: ScreenProps) {
  const request = useStoreRequest({ type: 'article/getMenuListAll' }, ({ article }) => article.menuListAll);
  return (
    <Screen headerTitle="文章中心">
      <AsyncContent {...request}>
        {(menus) => (
          <ScrollView contentContainerStyle={styles.grid}>
            {menus.map(({ menu: { id, name, iconName } }) => (
              <TouchableOpacity
                key={id}
                style={styles.cell}
                onPress={() => navigation.navigate('ArticleList', { id })}
              >
                <Image source={{ uri: iconName }} style={styles.icon} />
                <Text style={font.body}>{name}</Text>
              </TouchableOpacity>
            ))}
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '50%',
    alignItems: 'center',
    gap: space.sm,
    paddingVertical: space.xl,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.white,
  },
  icon: { width: 48, height: 48 },
});

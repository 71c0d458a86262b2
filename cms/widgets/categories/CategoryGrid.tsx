import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getTileWidthPercent } from 'app/components/style/tiles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { View } from 'react-native';
import type { Category } from './groupCategories';

/** Categories under a title, three in a row. Each opens the search results of its category. */
export function CategoryGrid({ title, cells }: { title?: string; cells: Category[] }) {
  const { gotoPage } = useWidgetHost();
  if (cells.length === 0) return null;
  return (
    <>
      <View style={styles.header}>
        <View style={styles.rule} />
        <Text style={font.note}>{title}</Text>
        <View style={styles.rule} />
      </View>
      <View style={styles.cells}>
        {cells.map(({ id, name, logo }) => (
          <TouchableOpacity
            key={id}
            style={styles.cell}
            onPress={() => gotoPage({ page: '/search-list', query: `fcid=${id}` })}
          >
            <Image source={{ uri: logo }} isNoDefault style={styles.icon} />
            <Text style={font.small}>{name}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </>
  );
}

const styles = createStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    marginVertical: space.md,
  },
  rule: { width: 16, height: 2, backgroundColor: colors.line },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.sm },
  cell: { width: getTileWidthPercent(3), height: 100, alignItems: 'center' },
  icon: { width: 70, height: 70, marginBottom: space.xs },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CELL_PADDING, type Column, getCellStyle } from './columns';

interface AntdTableHeadProps<Row> {
  columns: readonly Column<Row>[];
  style?: StyleProp<ViewStyle>;
}

/** The column headings of an `AntdTable`. Use it alone above rows of your own. */
export const AntdTableHead = <Row,>({ columns, style }: AntdTableHeadProps<Row>) => (
  <View style={[tableStyles.row, styles.head, style]}>
    {columns.map((column) => (
      <View key={column.name} style={[tableStyles.cell, getCellStyle(column)]}>
        <Text numberOfLines={2} style={[font.aside, { textAlign: column.align ?? 'center' }]}>
          {column.name}
        </Text>
      </View>
    ))}
  </View>
);

/** Styles that headings and rows share, so that their columns align. */
export const tableStyles = createStyles({
  row: {
    minHeight: 44,
    paddingHorizontal: space.md,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.white,
  },
  cell: { paddingHorizontal: CELL_PADDING },
});

const styles = createStyles({
  head: { borderBottomWidth: 1, borderBottomColor: colors.line },
});

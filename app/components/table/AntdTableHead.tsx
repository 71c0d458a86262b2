import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Column, cellStyle, useColumnWidths } from './columns';

interface AntdTableHeadProps<Row> {
  columns: readonly Column<Row>[];
  style?: StyleProp<ViewStyle>;
}

/** The headings of a table. */
export function AntdTableHead<Row>({ columns, style }: AntdTableHeadProps<Row>) {
  const { measure } = useColumnWidths();
  return (
    <View style={[tableStyles.row, styles.head, style]}>
      {columns.map((column) => (
        <View
          key={column.name}
          style={[tableStyles.cell, cellStyle(column)]}
          onLayout={({ nativeEvent }) => measure(column.name, nativeEvent.layout.width)}
        >
          <Text style={[styles.heading, { textAlign: column.align ?? 'center' }]}>{column.name}</Text>
        </View>
      ))}
    </View>
  );
}

/** What headings and rows have in common, so that they stand in line. */
export const tableStyles = createStyles({
  row: {
    minHeight: 44,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: theme.white,
  },
  cell: { paddingHorizontal: space.xs },
});

const styles = createStyles({
  head: { borderBottomWidth: 1, borderBottomColor: theme.border_color_base },
  heading: { fontSize: 14, color: theme.color_text_secondary },
});

import { Text } from 'app/components/kit/Text';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { View } from 'react-native';
import { tableStyles } from './AntdTableHead';
import { type Column, getCellStyle } from './columns';

interface AntdTableRowProps<Row> {
  columns: readonly Column<Row>[];
  row: Row;
  index: number;
}

/** A row of an `AntdTable`. Its text doesn't grow with the phone's font size, because the columns have fixed widths. */
export const AntdTableRow = <Row,>({ columns, row, index }: AntdTableRowProps<Row>) => (
  <FixedTextScale>
    <View style={[tableStyles.row, index > 0 && styles.line]}>
      {columns.map((column) => (
        <View key={column.name} style={[tableStyles.cell, getCellStyle(column)]}>
          <CellContent column={column} row={row} index={index} />
        </View>
      ))}
    </View>
  </FixedTextScale>
);

function CellContent<Row>({ column, row, index }: { column: Column<Row>; row: Row; index: number }) {
  const value = (column.key === undefined ? row : row[column.key]) as never;
  if (column.render) return column.render(value, index, row);
  const text = column.format ? column.format(value, index) : String(value ?? '');
  return (
    <Text numberOfLines={2} style={[font.body, { textAlign: column.align ?? 'center' }]}>
      {text}
    </Text>
  );
}

const styles = createStyles({
  line: { borderTopWidth: 1, borderTopColor: colors.line },
});

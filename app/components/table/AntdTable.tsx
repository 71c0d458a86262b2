import { PagedList, type PagedListProps, type PagedListRef } from 'app/components/list/PagedList';
import { createStyles } from 'app/components/style/createStyles';
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { AntdTableHead } from './AntdTableHead';
import { AntdTableRow } from './AntdTableRow';
import type { Column } from './columns';

export interface AntdTableProps<Row> extends Omit<PagedListProps<Row>, 'renderItem' | 'renderAbove' | 'ref'> {
  columns?: readonly Column<Row>[];
  /** Rows of another kind than the columns make. */
  renderItem?: PagedListProps<Row>['renderItem'];
  hideColumnsHeader?: boolean | 'withoutRows';
  /** Stands above the headings while the table holds rows. */
  extraContent?: ReactNode;
  /** Shows the extra content over an empty table too. */
  skipHideExtra?: boolean;
  ref?: Ref<PagedListRef<Row>>;
}

/** A paged list under column headings. */
export function AntdTable<Row>({
  columns,
  renderItem,
  hideColumnsHeader = false,
  extraContent,
  skipHideExtra = false,
  ...list
}: AntdTableProps<Row>) {
  const renderAbove = (isEmpty?: boolean) => {
    const isWithRows = hideColumnsHeader === 'withoutRows';
    const hidesHead = isWithRows ? isEmpty : hideColumnsHeader;
    // The rows begin below it: until they are there it only keeps its room.
    const isToCome = isWithRows && isEmpty === undefined;
    return (
      <>
        {(skipHideExtra || !isEmpty) && extraContent}
        {columns && !hidesHead && <AntdTableHead columns={columns} style={isToCome && styles.unseen} />}
      </>
    );
  };
  return (
    <View style={styles.box}>
      <PagedList
        {...list}
        renderAbove={renderAbove}
        renderItem={
          renderItem ??
          (({ item, index }) => columns && <AntdTableRow columns={columns} row={item} index={index} />)
        }
      />
    </View>
  );
}

const styles = createStyles({ box: { flex: 1 }, unseen: { opacity: 0 } });

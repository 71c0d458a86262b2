import { PagedList, type PagedListProps, type PagedListRef } from 'app/components/list/PagedList';
import { createStyles } from 'app/components/style/createStyles';
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { AntdTableHead } from './AntdTableHead';
import { AntdTableRow } from './AntdTableRow';
import type { Column } from './columns';

export interface AntdTableProps<Row> extends Omit<PagedListProps<Row>, 'renderItem' | 'renderAbove' | 'ref'> {
  columns?: readonly Column<Row>[];
  /** Renders rows that don't follow `columns`. */
  renderItem?: PagedListProps<Row>['renderItem'];
  /**
   * Hides the column headings: always, or with `'withoutRows'` only while the table is empty. By default they are
   * shown.
   */
  hideColumnsHeader?: boolean | 'withoutRows';
  /** Shown above the column headings, if the table has rows. */
  extraContent?: ReactNode;
  /** Shows `extraContent` even if the table is empty. */
  skipHideExtra?: boolean;
  ref?: Ref<PagedListRef<Row>>;
}

/** A paged list with column headings. */
export function AntdTable<Row>({
  columns,
  renderItem,
  hideColumnsHeader = false,
  extraContent,
  skipHideExtra = false,
  ...list
}: AntdTableProps<Row>) {
  const renderAbove = (isEmpty?: boolean) => {
    const isShownWithRows = hideColumnsHeader === 'withoutRows';
    const isHeadHidden = isShownWithRows ? isEmpty : hideColumnsHeader;
    // Until the rows arrive, the heading is invisible but takes up its space, to avoid a layout shift.
    const isPending = isShownWithRows && isEmpty === undefined;
    return (
      <>
        {(skipHideExtra || !isEmpty) && extraContent}
        {columns && !isHeadHidden && <AntdTableHead columns={columns} style={isPending && styles.unseen} />}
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

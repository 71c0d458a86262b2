import { PagedList, type PagedListProps, type PagedListRef } from 'app/components/list/PagedList';
import { createStyles } from 'app/components/style/createStyles';
import { type ReactNode, type Ref, useState } from 'react';
import { View } from 'react-native';
import { AntdTableHead } from './AntdTableHead';
import { AntdTableRow } from './AntdTableRow';
import type { Column } from './columns';

export interface AntdTableProps<Row> extends Omit<PagedListProps<Row>, 'renderItem' | 'ref'> {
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
  onFetch,
  ...list
}: AntdTableProps<Row>) {
  /** Unknown until the first page is there. */
  const [isEmpty, setIsEmpty] = useState<boolean>();
  const fetchPage: typeof onFetch = async (page) => {
    const answer = await onFetch(page);
    if (page.pageNo === 1) setIsEmpty(!answer?.data?.length);
    return answer;
  };
  const hidesHead = hideColumnsHeader === 'withoutRows' ? isEmpty !== false : hideColumnsHeader;
  return (
    <View style={styles.box}>
      {(skipHideExtra || !isEmpty) && extraContent}
      {columns && !hidesHead && <AntdTableHead columns={columns} />}
      <PagedList
        {...list}
        onFetch={fetchPage}
        renderItem={
          renderItem ??
          (({ item, index }) => columns && <AntdTableRow columns={columns} row={item} index={index} />)
        }
      />
    </View>
  );
}

const styles = createStyles({ box: { flex: 1 } });

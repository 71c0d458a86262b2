import { ListView } from 'app/components/list/ListView';
import type { Bill } from 'app/records/bill';
import type { BillKind } from 'app/records/bill/billText';
import type { PageQuery, Paging } from 'app/records/paging';
import { BillRow } from './BillRow';

interface BillFlowListProps {
  kind?: BillKind;
  isPayers?: boolean;
  hidesOrders?: boolean;
  emptyText: string;
  pageSize?: number;
  fetchPage: (page: Required<PageQuery>) => Promise<Paging<Bill>>;
}

/** Bills of different kinds may have one number: each is known by all that it says. */
const keyOf = (bill: Bill) => JSON.stringify(bill);

/** Movements of money, page by page. */
export const BillFlowList = ({
  kind,
  isPayers,
  hidesOrders,
  emptyText,
  pageSize,
  fetchPage,
}: BillFlowListProps) => (
  <ListView
    pageSize={pageSize}
    onFetch={fetchPage}
    keyExtractor={keyOf}
    renderRow={(bill: Bill) => (
      <BillRow bill={bill} kind={kind} isPayers={isPayers} hidesOrder={hidesOrders} />
    )}
    emptyIconType="kongyemianfanlimingxi"
    emptyText={emptyText}
  />
);

import { BillRow } from 'app/components/bill/BillRow';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { ListView } from 'app/components/list/ListView';
import type { Bill } from 'app/records/bill';
import type { BillKind } from 'app/records/bill/billText';
import type { PageQuery, Paging } from 'app/records/paging';

interface BillFlowListProps {
  kind: BillKind;
  isPayers?: boolean;
  hidesOrders?: boolean;
  emptyText: string;
  fetchPage: (page: Required<PageQuery>) => Promise<Paging<Bill>>;
}

/** Movements of money, page by page. */
export const BillFlowList = ({ kind, isPayers, hidesOrders, emptyText, fetchPage }: BillFlowListProps) => (
  <ListView
    onFetch={fetchPage}
    renderRow={(bill: Bill) => (
      <BillRow bill={bill} kind={kind} isPayers={isPayers} hidesOrder={hidesOrders} />
    )}
    renderEmpty={() => <ListEmpty hideButton emptyIconType="kongyemianfanlimingxi" text={emptyText} />}
  />
);

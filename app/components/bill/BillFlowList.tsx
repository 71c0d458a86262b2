import { ListView } from 'app/components/list/ListView';
import type { Bill } from 'app/domain/bill';
import type { BillKind } from 'app/domain/bill/getBillText';
import type { PageQuery, Paging } from 'app/domain/paging';
import { BillRow } from './BillRow';

interface BillFlowListProps {
  kind?: BillKind;
  isPayerView?: boolean;
  hidesOrder?: boolean;
  emptyText: string;
  pageSize?: number;
  fetchPage: (page: Required<PageQuery>) => Promise<Paging<Bill>>;
}

/** Uses all fields as the key, because bills of different kinds can have the same ID. */
const getBillKey = (bill: Bill) => JSON.stringify(bill);

/** An infinite list of transactions. */
export const BillFlowList = ({
  kind,
  isPayerView,
  hidesOrder,
  emptyText,
  pageSize,
  fetchPage,
}: BillFlowListProps) => (
  <ListView
    pageSize={pageSize}
    onFetch={fetchPage}
    keyExtractor={getBillKey}
    renderRow={(bill: Bill) => (
      <BillRow bill={bill} kind={kind} isPayerView={isPayerView} hidesOrder={hidesOrder} />
    )}
    emptyIconType="kongyemianfanlimingxi"
    emptyText={emptyText}
  />
);

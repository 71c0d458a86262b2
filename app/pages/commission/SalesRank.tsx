import { Screen } from 'app/components/screen/Screen';
import { TipBar } from 'app/components/screen/TipBar';
import { AntdTable } from 'app/components/table/AntdTable';
import type { Column } from 'app/components/table/columns';
import { amountFormat } from 'app/core/format/money';
import { useDispatch } from 'app/core/store/hooks';
import type { SalesRankEntry } from 'app/domain/commission';

const COLUMNS: readonly Column<SalesRankEntry>[] = [
  { name: '排名', width: 'auto', align: 'left', format: (_, index) => String(index + 1) },
  { name: '员工账号', key: 'referer', width: '35%' },
  { name: '订单成交总额', key: 'fee', format: (fee) => amountFormat(fee) },
  { name: '佣金总额', key: 'commission', width: '25%', format: (commission) => amountFormat(commission) },
];

/** Ranks the employees by the commission that is due this month. */
export default function SalesRank() {
  const dispatch = useDispatch();
  return (
    <Screen isWhite headerTitle="佣金榜单">
      <AntdTable
        columns={COLUMNS}
        extraContent={<TipBar noClose text="本月账期内应结算佣金总额排行，数据每天24:00更新" />}
        keyExtractor={({ referer }) => referer}
        onFetch={async () => {
          const data = await dispatch({ type: 'user/getSalesRank' });
          return { data, total: data.length };
        }}
      />
    </Screen>
  );
}

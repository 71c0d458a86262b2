import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { AntdTable } from 'app/components/table/AntdTable';
import { AntdTableHead } from 'app/components/table/AntdTableHead';
import type { Column } from 'app/components/table/columns';
import { Tabs } from 'app/components/tabs/Tabs';
import { Sample } from './Sample';

interface Promoter {
  id: number;
  phone: string;
  orders: number;
  commission: number;
}

const rows: Promoter[] = Array.from({ length: 12 }, (_, id) => ({
  id,
  phone: `138****${String(1000 + id * 37)}`,
  orders: id * 13,
  commission: id * 123_456,
}));

const columns: Column<Promoter>[] = [
  { name: '排名', width: 'auto', align: 'left', format: (_, index) => String(index + 1) },
  { name: '手机号', key: 'phone' },
  { name: '订单总数', key: 'orders', width: 'auto' },
  {
    name: '贡献佣金',
    key: 'commission',
    width: '25%',
    align: 'right',
    render: (fen) => <Text style={styles.money}>{(fen / 100).toFixed(2)}</Text>,
  },
];

const fetchRows = async () => ({ data: rows, total: rows.length });

export default function Tables() {
  return (
    <>
      <Sample name="AntdTable" style={styles.table}>
        <AntdTable columns={columns} onFetch={fetchRows} />
      </Sample>
      <Sample name="AntdTableHead over Tabs" style={styles.table}>
        <AntdTableHead columns={columns} />
        <Tabs tabs={[{ title: '本月' }, { title: '上月' }]}>
          <AntdTable columns={columns} hideColumnsHeader onFetch={fetchRows} />
          <AntdTable columns={columns} hideColumnsHeader onFetch={fetchRows} />
        </Tabs>
      </Sample>
      <Sample name="AntdTable, empty" style={styles.table}>
        <AntdTable
          columns={columns}
          onFetch={async () => ({ data: [], total: 0 })}
          emptyIcon="aKongyemianyaotuikeguanli"
          emptyText="您还没有曜推客，快去发展吧～"
        />
      </Sample>
    </>
  );
}

const styles = createStyles({
  table: { height: 360 },
  money: { textAlign: 'right', color: colors.red },
});

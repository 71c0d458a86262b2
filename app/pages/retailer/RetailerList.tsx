import { confirmChange } from 'app/components/dialog/confirmChange';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import type { PagedListRef } from 'app/components/list/PagedList';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { AntdTable } from 'app/components/table/AntdTable';
import type { Column } from 'app/components/table/columns';
import { Tabs } from 'app/components/tabs/Tabs';
import { amountFormat } from 'app/core/format/money';
import { useDispatch } from 'app/core/store/hooks';
import { getMonthPeriod } from 'app/domain/bill/months';
import type { Retailer } from 'app/domain/retailer';
import { isJunior } from 'app/domain/retailer/growth';
import { images } from 'app/images';
import { useRef } from 'react';
import { View } from 'react-native';

/** The promoters of the user's shop. */
export default function RetailerList() {
  return (
    <Screen headerTitle="曜推客管理">
      <Tabs tabs={[{ title: '全部' }, { title: '本月新增' }]}>
        <Promoters />
        <Promoters since={getMonthPeriod(new Date()).startAt} />
      </Tabs>
    </Screen>
  );
}

function Promoters({ since }: { since?: string }) {
  const dispatch = useDispatch();
  const table = useRef<PagedListRef<Retailer>>(null);
  const confirmUnbind = (row: Retailer) => {
    const removeRow = () => table.current?.remove(row);
    confirmChange({
      content: '确定解除与选中推客的绑定关系？',
      submit: () => dispatch({ type: 'retailer/unbindRetailer', payload: { relationId: row.id } }),
      reload: (isDone) =>
        isDone ? showCommonDialog({ text: '解除成功！', onDismiss: removeRow }) : table.current?.refresh(),
    });
  };
  const columns: Column<Retailer>[] = [
    { name: '排名', width: 'auto', format: (_, index) => `${index + 1}` },
    {
      name: '曜推客手机号',
      width: 103,
      render: (retailer) => (
        <View style={styles.promoter}>
          <Image
            source={images[isJunior(retailer) ? 'user/ic-junior' : 'user/ic-senior']}
            style={styles.grade}
          />
          <Text style={font.small}>{retailer.phoneNumber}</Text>
        </View>
      ),
    },
    { name: '订单总数', key: 'orderQuantity', width: 'auto' },
    { name: '贡献佣金总额', key: 'orderCommission', format: (fee) => amountFormat(fee) },
    {
      name: '操作',
      width: 'auto',
      render: (row) => (
        <TouchableOpacity hitSlop={space.sm} onPress={() => confirmUnbind(row)}>
          <Text style={styles.action}>解除</Text>
        </TouchableOpacity>
      ),
    },
  ];
  return (
    <AntdTable
      ref={table}
      columns={columns}
      hideColumnsHeader="withoutRows"
      pageSize={20}
      onFetch={({ pageNo, pageSize }) =>
        dispatch({ type: 'retailer/listRetailers', payload: { pageNo, pageSize, startAt: since } })
      }
      keyExtractor={({ refererId }) => refererId}
      emptyText="您还没有曜推客，快去发展吧～"
      emptyIcon="aKongyemianyaotuikeguanli"
    />
  );
}

const styles = createStyles({
  /** On small phones, the grade wraps above the number. */
  promoter: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space.xs,
  },
  grade: { width: 16, height: 16 },
  action: { ...font.link, textAlign: 'center' },
});

import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import type { PagedListRef } from 'app/components/list/PagedList';
import { AntdSearchBar } from 'app/components/search/AntdSearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { AntdTable } from 'app/components/table/AntdTable';
import type { Column } from 'app/components/table/columns';
import { formatDate } from 'app/core/format/date';
import { useDispatch, useLoading } from 'app/core/store/hooks';
import type { RetailerApplication } from 'app/domain/retailer';
import { useRef, useState } from 'react';
import { View } from 'react-native';

/** Users who have applied to become promoters of the user's shop. */
export default function RetailerAudit() {
  const dispatch = useDispatch();
  const table = useRef<PagedListRef<RetailerApplication>>(null);
  const [key, setKey] = useState('');

  const showDialogOrToast = useOpenWhenFocused();
  const isDeciding = useLoading('retailer/auditRetailer');

  const decide = async ({ id, phoneNumber }: RetailerApplication, auditStatus: 1 | -1) => {
    try {
      await dispatch({ type: 'retailer/auditRetailer', payload: { id, auditStatus }, phoneNumber });
    } catch (error) {
      // The application may have been decided anyway, for example on another device.
      void table.current?.refresh();
      throw error;
    }
    const text = auditStatus === 1 ? '通过成功！' : '拒绝成功！';
    const refresh = () => void table.current?.refresh();
    showDialogOrToast(text, () => showCommonDialog({ text, confirmText: '完成', onDismiss: refresh }));
  };
  const columns: Column<RetailerApplication>[] = [
    {
      name: '曜推客手机号',
      width: 100,
      format: ({ phoneNumber, userName }) => phoneNumber || userName || '',
    },
    { name: '申请时间', key: 'createdAt', format: (time) => formatDate(time, 'YYYY.MM.DD HH:mm:ss') },
    {
      name: '操作',
      width: 84,
      render: (application) => (
        <View style={styles.actions}>
          <TouchableOpacity disabled={isDeciding} hitSlop={space.sm} onPress={() => decide(application, 1)}>
            <Text style={font.link}>通过</Text>
          </TouchableOpacity>
          <View style={styles.rule} />
          <TouchableOpacity disabled={isDeciding} hitSlop={space.sm} onPress={() => decide(application, -1)}>
            <Text style={font.body}>拒绝</Text>
          </TouchableOpacity>
        </View>
      ),
    },
  ];
  return (
    <View style={styles.screen}>
      <AntdSearchBar title="待审核曜推客" placeholder="请输入曜推客手机号" onSearch={setKey} />
      <AntdTable
        key={key}
        ref={table}
        columns={columns}
        hideColumnsHeader="withoutRows"
        pageSize={20}
        onFetch={({ pageNo, pageSize }) =>
          dispatch({ type: 'retailer/getAuditingRetailers', payload: { pageNo, pageSize, key } })
        }
        keyExtractor={({ id }) => id}
        emptyText={key ? '抱歉，未查询到该曜推客～' : '您还没有待审核的曜推客～'}
        emptyIcon={key ? 'kongyemianChanpinfanli' : 'kongyemianshenheyaotuike'}
      />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.sm },
  rule: { width: 1, height: 12, backgroundColor: colors.outline },
});

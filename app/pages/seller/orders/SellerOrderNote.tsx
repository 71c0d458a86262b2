import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { FullButton } from 'app/components/kit/FullButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { Toast, toastAndWait } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CommentText } from 'app/components/upload/CommentText';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { OrderRemark } from 'app/domain/sellerOrder';
import { useState } from 'react';
import { View } from 'react-native';
import { DetailCard } from '../../order/DetailCard';
import { RemarkLines } from './RemarkLines';
import { useSellerOrder } from './useSellerOrder';

export interface Params {
  orderId: Id;
  /** Called after a remark was added and the screen has closed. */
  onRemark?: () => unknown;
}

/** Internal remarks of the shop's staff on an order. */
export default function SellerOrderNote({ navigation, params: { orderId, onRemark } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const request = useSellerOrder(orderId);
  const [remark, setRemark] = useState('');
  const submitOnce = useSubmitOnce({
    actionName: '添加备注',
    resultScreen: { name: '历史备注', open: request.refetch },
    targetId: orderId,
  });
  const submit = async () => {
    if (remark.trim() === '') return Toast.info('请输入备注', 1);
    if (!(await submitOnce(() => dispatch({ type: 'seller/addRemark', payload: { orderId, remark } }))))
      return Toast.fail('添加备注失败', 1);
    // The button ignores taps until this has resolved, so that the remark isn't sent twice.
    await toastAndWait('success', '添加备注成功', 1);
    navigation.goBack();
    return onRemark?.();
  };
  return (
    <Screen headerTitle="订单备注">
      <ScrollView style={styles.content}>
        <DetailCard title="历史备注">
          <View style={!request.data && request.error === undefined && styles.loadingRemarks}>
            <AsyncContent {...request} empty={<DelayedSpinner />}>
              {({ orderRemarks = [] }) => <RemarkHistory remarks={orderRemarks} />}
            </AsyncContent>
          </View>
        </DetailCard>
        <DetailCard>
          <Text style={styles.label}>
            <Text style={{ color: colors.red }}>*</Text>备注
          </Text>
          <CommentText value={remark} onChangeText={setRemark} placeholder="请输入备注" />
        </DetailCard>
      </ScrollView>
      <FullButton text="提交" onPress={submit} />
    </Screen>
  );
}

const COLLAPSED_REMARKS = 3;

function RemarkHistory({ remarks }: { remarks: readonly OrderRemark[] }) {
  const [isExpanded, setExpanded] = useState(false);
  if (remarks.length === 0) return <Text style={font.aside}>暂无备注信息</Text>;
  return (
    <>
      <RemarkLines remarks={isExpanded ? remarks : remarks.slice(0, COLLAPSED_REMARKS)} />
      {remarks.length > COLLAPSED_REMARKS && (
        <TouchableOpacity style={styles.toggle} hitSlop={space.md} onPress={() => setExpanded(!isExpanded)}>
          <Text style={font.note}>{isExpanded ? '收起' : '展开'}</Text>
          <Svg type={isExpanded ? 'icUp' : 'icDrop'} width={12} height={12} />
        </TouchableOpacity>
      )}
    </>
  );
}

const styles = createStyles({
  content: { flex: 1 },
  /** Reserve one line while the remarks load (most orders have none), so that the field below doesn't shift. */
  loadingRemarks: { height: 20, justifyContent: 'center' },
  label: { ...font.heading, marginBottom: space.sm },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.xs,
    marginTop: space.sm,
  },
});

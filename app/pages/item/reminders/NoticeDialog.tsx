import { Alert } from 'app/components/dialog/Alert';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { useForm } from 'app/components/form/useForm';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { colors } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { View } from 'react-native';
import { ReminderForm } from './ReminderForm';
import type { ReminderDialogTarget } from './reminder';
import { type ReminderValues, reminderForms } from './reminderForms';
import { reminderStyles as styles } from './reminderStyles';

interface NoticeDialogProps {
  reminder: ReminderDialogTarget;
  /** Whether the booking comes with coupons. */
  hasCoupons?: boolean;
  /** Called with the reminder to show next, or without an argument to close the dialog. */
  onChange: (reminder?: ReminderDialogTarget) => void;
}

/** Dialog with the form for a reminder. Give it a new `key` for each kind, to reset the form. */
export function NoticeDialog({ reminder, hasCoupons, onChange }: NoticeDialogProps) {
  const { kind } = reminder;
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const form = useForm<ReminderValues>();
  const close = () => onChange();
  const openActivities = () => {
    close();
    return navigate('ActivityList');
  };
  const submitOnce = useSubmitOnce({
    actionName: '预约',
    resultScreen: { name: '我的活动', open: openActivities },
  });
  if (kind === 'OrderAlert') return <CouponsReceived onClose={close} />;

  const send = async (values: ReminderValues) => {
    const remind = () => dispatch(reminderForms[kind].action(reminder, values));
    if (kind !== 'Order') {
      // Ignore errors, because they were already reported.
      remind().catch(() => {});
      return close();
    }
    await submitOnce(remind);
    if (hasCoupons) return onChange({ ...reminder, kind: 'OrderAlert' });
    close();
    Toast.info('预约设置成功', 1);
  };

  return (
    <Alert visible pressCancel={close} pressConfirm={() => form.submit(send)}>
      <ReminderForm form={form} kind={kind} price={reminder.price} />
    </Alert>
  );
}

function CouponsReceived({ onClose }: { onClose: () => void }) {
  const navigation = useNavigation();
  const openCoupons = () => {
    onClose();
    return navigation.navigate('Coupons');
  };
  return (
    <Alert visible noCancelBtn pressConfirm={onClose}>
      <View style={styles.done}>
        <Iconfont type="xuanze-yixuan" size={36} color={colors.accent} />
        <Text>预约设置成功，优惠券已领取！</Text>
        <TouchableOpacity onPress={openCoupons} hitSlop={12}>
          <Text style={styles.link}>查看优惠券</Text>
        </TouchableOpacity>
      </View>
    </Alert>
  );
}

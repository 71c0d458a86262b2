import { Modal } from 'app/components/dialog/Modal';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { leaveToOrders } from '../leaveToOrders';

const CLOSE_DELAY_MS = 500;

/**
 * Shown while the buyer pays through the gateway. They select the outcome themselves, because the gateway may not
 * report it.
 */
export function GatewayDialog() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { yiqifuModal, yiqifuModalTitle } = useAppState(({ pay }) => pay);
  const close = () => dispatch({ type: 'pay/toggleCpcnResultModal', payload: { yiqifuModal: 'close' } });
  const leave = () => {
    void close();
    setTimeout(() => void navigation.dispatch(leaveToOrders('all')), CLOSE_DELAY_MS);
  };
  return (
    <Modal
      visible={yiqifuModal === 'open'}
      footer={[
        { text: '重新支付', onPress: close },
        { text: '已支付成功', primary: true, onPress: leave },
      ]}
    >
      <Text style={styles.title}>{yiqifuModalTitle}</Text>
      <Text numberOfLines={3} style={styles.text}>
        请在第三方支付页面完成付款，付款完成前请不要关闭此窗口。 如付款遇到问题请点击重新支付。
      </Text>
    </Modal>
  );
}

const styles = createStyles({
  title: { ...font.title, textAlign: 'center' },
  text: { ...font.aside, margin: space.sm, lineHeight: 22 },
});

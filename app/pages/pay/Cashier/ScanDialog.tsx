import { Modal } from 'app/components/dialog/Modal';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PayAnswer } from 'app/domain/payment';
import { useEffect } from 'react';
import { View } from 'react-native';

const POLL_INTERVAL_MS = 5000;

/** Returns the URL of the QR code's image, which the payment provider generates. */
function getQrCodeUrl({ redirectUrl = '', redirectInfo }: NonNullable<PayAnswer['result']>) {
  const code = typeof redirectInfo === 'object' ? redirectInfo.codeUrl : '';
  return `${redirectUrl}?codeUrl=${encodeURIComponent(code)}`;
}

/** Shows a QR code that the buyer pays with another phone. Polls the server until that is done. */
export function ScanDialog() {
  const payment = useAppState(({ pay }) => pay.qrModalData);
  return payment && <OpenScanDialog payment={payment} />;
}

function OpenScanDialog({ payment: { paymentId = 0, result } }: { payment: PayAnswer }) {
  const dispatch = useDispatch();
  const { orderIds } = useAppState(({ pay }) => pay.orderInfo);
  const app = result?.channel === 'cpcn-ali-web' ? '支付宝' : '微信';
  const close = () => dispatch({ type: 'pay/querySuccess', payload: { qrModalData: null } });

  useEffect(() => {
    const pollStatus = async () => {
      const payload = { orderId: String(orderIds), paymentId };
      const { status } = await dispatch({ type: 'pay/getPayStatus', payload });
      if (status !== 1) return;
      void dispatch({ type: 'pay/querySuccess', payload: { qrModalData: null } });
      void dispatch({ type: 'pay/togglePayResultModal', payload: { payResult: 'success', orderIds } });
    };
    const timer = setInterval(() => void pollStatus().catch(() => {}), POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [dispatch, orderIds, paymentId]);

  return (
    <Modal visible maskClosable onClose={close}>
      <View style={styles.content}>
        <Text style={font.title}>请使用{app}扫一扫</Text>
        <Image source={{ uri: result && getQrCodeUrl(result), notCdn: true }} style={styles.code} />
      </View>
    </Modal>
  );
}

const styles = createStyles({
  content: { alignItems: 'center', gap: space.md },
  code: { width: 200, height: 200 },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { View } from 'react-native';

/** Asks the buyer to mail the VAT invoice back, because the refund is paid only after that. */
export function InvoiceReturnAddress() {
  const { data } = useActionRequest({ type: 'order/getInvoiceBackMsg' });
  return (
    <View style={styles.box}>
      <Text style={font.heading}>退货/款提示：</Text>
      <Text numberOfLines={2} style={font.warning}>
        您已开具增值税专用发票，请将增值税专用发票寄回至以下地址，商家收到发票后2个工作日完成退款。
      </Text>
      <Text style={font.small}>收件人：{data?.receiverName}</Text>
      <Text style={font.small}>电话：{data?.receiverMobile}</Text>
      <Text numberOfLines={0} style={font.small}>
        地址：{data?.receiverAddress}
      </Text>
    </View>
  );
}

const styles = createStyles({
  box: { gap: space.xs, marginBottom: space.sm, padding: space.md, backgroundColor: colors.white },
});

import { Text } from 'app/components/kit/Text';
import { CopyButton } from 'app/components/order/CopyButton';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { View } from 'react-native';

interface OrderNumberProps {
  id: Id;
  title?: string;
  /** Text of the toast after copying. */
  copiedText?: string;
}

/** The number of an order or refund request, with a button to copy it. */
export const OrderNumber = ({
  id,
  title = '订单号',
  copiedText = `已复制订单单号: ${id}`,
}: OrderNumberProps) => (
  <View style={styles.row}>
    <Text style={font.aside}>{title}</Text>
    <Text style={styles.digits}>{id}</Text>
    <CopyButton text={String(id)} successMessage={copiedText} />
  </View>
);

const styles = createStyles({
  /** The minimum height is that of the copy button, so that the row is as high if the button is hidden. */
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 28 },
  digits: { ...font.body, flex: 1, textAlign: 'right' },
});

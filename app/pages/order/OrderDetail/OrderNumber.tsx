import { Text } from 'app/components/kit/Text';
import { OrderButton } from 'app/components/order/OrderButton';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { copyText } from 'app/core/copyText';
import type { Id } from 'app/core/id';
import { View } from 'react-native';

export const OrderNumber = ({ id }: { id: Id }) => (
  <View style={styles.row}>
    <Text style={font.aside}>订单号</Text>
    <Text style={styles.digits}>{id}</Text>
    <OrderButton onPress={() => copyText(String(id), `已复制订单单号: ${id}`)}>复制</OrderButton>
  </View>
);

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  digits: { ...font.body, flex: 1, textAlign: 'right' },
});

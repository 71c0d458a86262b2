import { openChat } from 'app/components/chat/openChat';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { callPhone } from 'app/core/phone';
import { settings } from 'app/core/settings';
import type { ShopOrderDetail } from 'app/records/order';
import { View } from 'react-native';
import { DetailCard } from './DetailCard';

/** Whom to ask about the order. */
export function ServiceCard({ order }: { order: ShopOrderDetail }) {
  const navigation = useNavigation();
  return (
    <DetailCard>
      <Text style={styles.hours}>7*24小时全天候服务</Text>
      <View style={styles.buttons}>
        <Button size="middleSmall" style={styles.button} onClick={() => openChat({ order }, navigation)}>
          在线客服
        </Button>
        <Button size="middleSmall" style={styles.button} onClick={() => callPhone(settings.serviceHotline)}>
          售后热线
        </Button>
      </View>
    </DetailCard>
  );
}

const styles = createStyles({
  hours: { ...font.note, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: space.md, marginTop: space.md },
  button: { flex: 1 },
});

import type { ChatContext } from 'app/components/chat/createChatWindow';
import { openChat } from 'app/components/chat/openChat';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { callPhone } from 'app/components/links/callPhone';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { settings } from 'app/core/settings';
import { View } from 'react-native';
import { DetailCard } from './DetailCard';

interface ServiceCardProps {
  chatContext: ChatContext;
  /** Text of the button that calls customer service. */
  hotlineLabel: string;
  onCall?: () => unknown;
}

const callHotline = () => callPhone(settings.serviceHotline);

/** Customer service for the order or refund request, by chat or phone. */
export function ServiceCard({ chatContext, hotlineLabel, onCall = callHotline }: ServiceCardProps) {
  const navigation = useNavigation();
  const getIsFocused = useGetIsFocused();
  return (
    <DetailCard>
      <Text style={styles.hours}>7*24小时全天候服务</Text>
      <View style={styles.buttons}>
        <Button
          size="middleSmall"
          style={styles.button}
          onClick={() => openChat(chatContext, navigation, getIsFocused)}
        >
          在线客服
        </Button>
        <Button size="middleSmall" style={styles.button} onClick={onCall}>
          {hotlineLabel}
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

import { OrderCountDown } from 'app/components/countdown/OrderCountDown';
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { replaceText } from 'app/core/format/text';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { payOrder } from 'app/pages/order/payOrder';
import { useState } from 'react';
import { View } from 'react-native';
import { isFinalPaymentPaid, type Participation } from './participation';

type Stage = 'waiting' | 'open' | 'over';

function getStage({ startAt, endAt, isOver }: Participation, now: number): Stage {
  if (isOver || now >= endAt) return 'over';
  return now < startAt ? 'waiting' : 'open';
}

interface ActivityCardProps {
  participation: Participation;
  buttonText: string;
}

/** A promotion that the user takes part in, with its status and the button for the next step. */
export function ActivityCard({ participation, buttonText }: ActivityCardProps) {
  const navigation = useNavigation();
  const [now, setNow] = useState(Date.now);
  const stage = getStage(participation, now);
  const { itemId, name, image, attributes, price, teaserPrice, order } = participation;
  const openItem = () => navigation.navigate('Item', { itemId });
  const shownPrice = stage === 'waiting' ? (teaserPrice ?? price) : price;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View>
          <Text style={font.note}>{participation.joinedLabel}</Text>
          <Text style={font.note}>{participation.joinedAt}</Text>
        </View>
        <ParticipationStatus participation={participation} stage={stage} now={now} onStageChange={setNow} />
      </View>
      <TouchableOpacity style={styles.item} onPress={openItem}>
        <Image source={{ uri: image }} style={styles.image} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={font.body}>
            {replaceText(name)}
          </Text>
          {!!attributes && <Text style={font.note}>{attributes}</Text>}
          {!!shownPrice && <TitlePrice price={shownPrice} size={16} />}
        </View>
      </TouchableOpacity>
      <Button
        type="sale"
        size="small"
        style={styles.button}
        disabled={stage !== 'open' || isFinalPaymentPaid(participation)}
        onClick={() => (order ? payOrder(navigation, order, 'PreSaleFinalPay') : openItem())}
      >
        {buttonText}
      </Button>
    </View>
  );
}

interface ParticipationStatusProps extends Pick<ActivityCardProps, 'participation'> {
  stage: Stage;
  now: number;
  /** Called with the current time when a countdown ends, so that the card shows the next stage. */
  onStageChange: (now: number) => void;
}

function ParticipationStatus({ participation, stage, now, onStageChange }: ParticipationStatusProps) {
  if (stage === 'over') return <Text style={font.note}>已结束</Text>;
  if (isFinalPaymentPaid(participation)) return <Text style={font.note}>已支付尾款</Text>;
  const [until, text] =
    stage === 'open'
      ? [participation.endAt, '距结束 ']
      : [participation.startAt, participation.countdownLabel];
  return (
    <OrderCountDown
      key={stage}
      // At least one second, because `OrderCountDown` never calls `onCancel` if it starts at 0.
      distance={Math.max(Math.floor((until - now) / 1000), 1)}
      preText={text}
      style={styles.countdown}
      onCancel={() => onStageChange(Math.max(Date.now(), until))}
    />
  );
}

const styles = createStyles({
  card: {
    marginTop: space.sm,
    marginHorizontal: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  countdown: { ...font.note, color: colors.red },
  item: { flexDirection: 'row', gap: space.md, paddingVertical: space.md },
  image: { width: 80, height: 80, borderRadius: theme.radius_sm, backgroundColor: colors.background },
  texts: { flex: 1, gap: space.xs },
  button: { alignSelf: 'flex-end' },
});

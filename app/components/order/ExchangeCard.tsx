import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space, theme } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ExchangeOrder } from 'app/domain/exchange';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface ExchangeCardProps {
  exchange: ExchangeOrder;
  attributes: string;
  /** The price in points or vouchers, such as "消耗积分 100". */
  cost: string;
  onPress: () => unknown;
  /** Replaces the buttons for tracking the parcels. */
  children?: ReactNode;
}

const CANCELLED = -1;

/** An order that was paid with points or a voucher. */
export function ExchangeCard({
  exchange: { order, shipments = [] },
  attributes,
  cost,
  onPress,
  children,
}: ExchangeCardProps) {
  const { navigate } = useNavigation();
  const parcels = shipments.filter(({ status }) => status !== CANCELLED);
  return (
    <View style={styles.card}>
      <TouchableOpacity style={styles.goods} onPress={onPress}>
        <Image source={{ uri: order.image }} style={styles.image} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {order.itemName}
          </Text>
          <Text style={font.note}>{attributes}</Text>
          <View style={styles.costRow}>
            <Text style={styles.costText}>{cost}</Text>
            <Text style={font.note}>x1</Text>
          </View>
        </View>
      </TouchableOpacity>
      <View style={styles.bottom}>
        <View style={styles.time}>
          <Text style={font.note}>兑换时间</Text>
          <Text style={font.note}>{formatDate(order.updatedAt)}</Text>
        </View>
        {children ??
          parcels.map(({ shipmentSerialNo, shipmentCorpCode, shipmentCorpName }) => (
            <Button
              key={shipmentSerialNo}
              type="ghost"
              size="small"
              onClick={() => navigate('Logistics', { shipmentSerialNo, shipmentCorpCode, shipmentCorpName })}
            >
              查看物流
            </Button>
          ))}
      </View>
    </View>
  );
}

const IMAGE_SIZE = 96;

const styles = createStyles({
  card: {
    marginTop: space.md,
    marginHorizontal: space.md,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.white,
  },
  goods: { flexDirection: 'row', gap: space.md, padding: space.md, ...getBorderStyle() },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: theme.radius_xs },
  texts: { flex: 1, minHeight: IMAGE_SIZE, gap: space.xs },
  name: { ...font.body, lineHeight: 20 },
  costRow: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  costText: { ...font.small, flexShrink: 1, color: colors.red },
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.sm,
    padding: space.md,
  },
  time: { flexGrow: 1 },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getCommissionStateText } from 'app/records/commission/commissionState';
import type { SkuOrder } from 'app/records/order';
import { View } from 'react-native';

interface TagProps {
  text: string;
  /** Says that something isn't there. */
  isQuiet?: boolean;
}

export const Tag = ({ text, isQuiet = false }: TagProps) => (
  <View style={[styles.tag, isQuiet && styles.quietTag]}>
    <Text style={[styles.text, isQuiet && styles.quietText]}>{text}</Text>
  </View>
);

interface DeliveryTagProps {
  line: Partial<SkuOrder>;
  /** The kind of goods that the order holds; a pledge isn't delivered. */
  itemType?: string;
}

/** How a line reaches the buyer. */
export function DeliveryTag({ line: { extra }, itemType = extra?.itemType }: DeliveryTagProps) {
  if (!extra?.isInstall || itemType === '8') return null;
  return <Tag text={extra.isInstall === 'true' ? '送装一站式服务' : '普通配送'} />;
}

const origins: Partial<Record<string, string>> = { 1: '曜推客订单', 2: '公域流量订单', 3: '公域曜推客订单' };

/** Who brought the buyer. */
export function OriginTag({ origin = '' }: { origin?: number | string }) {
  const text = origins[origin];
  return text && <Tag text={text} />;
}

/** Whether the shop has signed for goods of the maker. */
export function SignTag({ line: { source, sign } }: { line: Partial<SkuOrder> }) {
  if (source !== 1 || (sign !== 1 && sign !== 2)) return null;
  return sign === 1 ? <Tag text="未签约" isQuiet /> : <Tag text="已签约" />;
}

/** How far the commission of a line has come, where sellers read their orders. */
export const CommissionState = (line: Parameters<typeof getCommissionStateText>[0]) => (
  <Text style={font.note}>{getCommissionStateText(line)}</Text>
);

const styles = createStyles({
  tag: {
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: colors.green,
    borderRadius: theme.radius_xs,
  },
  text: { ...font.tag, color: colors.green },
  quietTag: { borderColor: colors.inkOff },
  quietText: { color: colors.inkFaint },
});

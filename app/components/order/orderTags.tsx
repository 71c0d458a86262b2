import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getCommissionStateText } from 'app/domain/commission/getCommissionStateText';
import type { SkuOrder } from 'app/domain/order';
import { View } from 'react-native';

interface TagProps {
  children: string;
  /** Gray instead of green, for example if a contract is missing. */
  isMuted?: boolean;
}

export const Tag = ({ children, isMuted = false }: TagProps) => (
  <View style={[styles.tag, isMuted && styles.mutedTag]}>
    <Text style={[styles.text, isMuted && styles.mutedText]}>{children}</Text>
  </View>
);

interface DeliveryTagProps {
  line: Partial<SkuOrder>;
  /** The item type of the order line. Type 8 is a pledge, which isn't delivered. */
  itemType?: string;
}

/** Shows how an order line is delivered. */
export function DeliveryTag({ line: { extra }, itemType = extra?.itemType }: DeliveryTagProps) {
  if (!extra?.isInstall || itemType === '8') return null;
  return <Tag>{extra.isInstall === 'true' ? '送装一站式服务' : '普通配送'}</Tag>;
}

const originTexts: Partial<Record<string, string>> = {
  1: '曜推客订单',
  2: '公域流量订单',
  3: '公域曜推客订单',
};

/** Shows whether a promoter referred the buyer (1), the buyer came from public pages (2), or both (3). */
export function OriginTag({ origin = '' }: { origin?: number | string }) {
  const text = originTexts[origin];
  return text && <Tag>{text}</Tag>;
}

const contractTexts: Partial<Record<number, string>> = { 1: '未签约', 2: '已签约' };

/** Shows whether the shop has a contract with the brand to sell this item. */
export function ContractTag({ line: { source, sign } }: { line: Partial<SkuOrder> }) {
  const text = source === 1 && contractTexts[sign ?? 0];
  return text && <Tag isMuted={sign === 1}>{text}</Tag>;
}

/** Shows sellers the status of their commission for an order line. */
export const CommissionState = (line: Parameters<typeof getCommissionStateText>[0]) => (
  <Text style={font.note}>{getCommissionStateText(line)}</Text>
);

const styles = createStyles({
  tag: {
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: colors.greenDark,
    borderRadius: theme.radius_xs,
  },
  text: { ...font.tag, color: colors.greenDark },
  mutedTag: { borderColor: colors.inkOff },
  mutedText: { color: colors.inkFaint },
});

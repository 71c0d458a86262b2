import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getCommissionStateText } from 'app/domain/commission/commissionState';
import type { SkuOrder } from 'app/domain/order';
import { View } from 'react-native';

interface TagProps {
  children: string;
  /** Gray instead of green, if something is missing. */
  isMuted?: boolean;
}

export const Tag = ({ children, isMuted = false }: TagProps) => (
  <View style={[styles.tag, isMuted && styles.quietTag]}>
    <Text style={[styles.text, isMuted && styles.quietText]}>{children}</Text>
  </View>
);

interface DeliveryTagProps {
  line: Partial<SkuOrder>;
  /** The item type of the order. Type 8 is a pledge, which isn't delivered. */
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

/** Shows who referred the buyer. */
export function OriginTag({ origin = '' }: { origin?: number | string }) {
  const text = originTexts[origin];
  return text && <Tag>{text}</Tag>;
}

const signTexts: Partial<Record<number, string>> = { 1: '未签约', 2: '已签约' };

/** Shows whether the shop has signed a contract with the brand for this item. */
export function ContractTag({ line: { source, sign } }: { line: Partial<SkuOrder> }) {
  const text = source === 1 && signTexts[sign ?? 0];
  return text && <Tag isMuted={sign === 1}>{text}</Tag>;
}

/** Shows the status of a line's commission to sellers. */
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
  quietTag: { borderColor: colors.inkOff },
  quietText: { color: colors.inkFaint },
});

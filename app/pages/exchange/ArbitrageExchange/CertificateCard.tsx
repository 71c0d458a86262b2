import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { CertificateStatus, type ExchangeCertificate } from 'app/domain/exchange';
import { images } from 'app/images';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

const MARGIN = 12;
const ASPECT_RATIO = 116 / 351;

const buttonTexts: Record<number, string> = {
  [CertificateStatus.exchanged]: '已兑换',
  [CertificateStatus.void]: '已作废',
};

/** A certificate that can be exchanged for one gift. */
export function CertificateCard({ certificate }: { certificate: ExchangeCertificate }) {
  const { navigate } = useNavigation();
  const width = useWindowDimensions().width - 2 * MARGIN;
  const { orderFee, status } = certificate;
  const isUsable = status === CertificateStatus.usable;
  const amount = formatPrice(orderFee);
  return (
    <FixedTextScale>
      <View style={[styles.card, { width, height: width * ASPECT_RATIO }]}>
        <Image
          source={images['arbitrage/exchange-cert']}
          resizeMode="stretch"
          isNoDefault
          style={[StyleSheet.absoluteFill, styles.image]}
        />
        <View style={styles.upper}>
          <Text style={[font.title, { color: isUsable ? colors.orange : colors.inkFaint }]}>兑换券</Text>
          <Text style={[font.body, !isUsable && styles.off]}>{`可用于兑换${amount}元及以上等级的礼品`}</Text>
        </View>
        <View style={styles.lower}>
          <Text style={[font.note, styles.source]}>{`订单消费金额：${amount}元`}</Text>
          <Button
            type={isUsable ? 'warning' : 'default'}
            size="small"
            disabled={!isUsable}
            onClick={() => navigate('ArbitrageList')}
          >
            {buttonTexts[status] ?? '去兑换'}
          </Button>
        </View>
      </View>
    </FixedTextScale>
  );
}

const styles = createStyles({
  card: { alignSelf: 'center', marginTop: MARGIN },
  image: { width: '100%', height: '100%' },
  upper: { flex: 74, justifyContent: 'center', gap: space.xs, paddingHorizontal: space.lg },
  lower: { flex: 40, flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingHorizontal: space.lg },
  off: { color: colors.inkFaint },
  source: { flex: 1 },
});

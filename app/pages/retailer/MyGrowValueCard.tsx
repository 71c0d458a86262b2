import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { amountFormat } from 'app/core/format/money';
import type { RetailerRankInfo } from 'app/domain/retailer';
import { getRetailerGrowth, isSenior } from 'app/domain/retailer/growth';
import { images } from 'app/images';
import { CardPanel } from 'app/pages/me/CardPanel';
import { useState } from 'react';
import { View } from 'react-native';

/** The promoter's sales this month, and how much is missing to be a senior promoter next month. */
export function MyGrowValueCard({ info }: { info: Partial<RetailerRankInfo> }) {
  const { sold, progress, missing, isPassed } = getRetailerGrowth(info);
  const [trackWidth, setTrackWidth] = useState(0);
  const [labelWidth, setLabelWidth] = useState(0);
  const middle = progress * trackWidth - labelWidth / 2;
  const left = Math.max(0, Math.min(middle, trackWidth - labelWidth));
  return (
    <CardPanel title="我的成长值">
      <View style={styles.grades}>
        <Text style={styles.grade}>初级曜推客</Text>
        <Text style={styles.grade}>高级曜推客</Text>
      </View>
      <View style={styles.way}>
        <Image source={images['user/ic-junior']} style={styles.badge} />
        <View style={styles.track} onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}>
          <View style={[styles.progress, { width: `${progress * 100}%` }]} />
          <View
            style={[styles.label, { left }, !labelWidth && styles.unmeasured]}
            onLayout={({ nativeEvent }) => setLabelWidth(nativeEvent.layout.width)}
          >
            <Text style={styles.value}>{amountFormat(sold)}元</Text>
          </View>
        </View>
        <Image source={images['user/ic-senior']} style={styles.badge} />
      </View>
      <Text numberOfLines={3} style={styles.text}>
        {isPassed ? (
          `销售额已达到${isSenior(info) ? '保持' : '升级'}高级曜推客身份标准，请继续加油！`
        ) : (
          <>
            距离{isSenior(info) ? '继续保持' : '升级'}高级曜推客身份还剩
            <Text style={styles.missing}>{amountFormat(missing)}元</Text>销售额
          </>
        )}
      </Text>
    </CardPanel>
  );
}

const TRACK = 8;
const LABEL = 22;

const styles = createStyles({
  grades: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.md },
  grade: { ...font.small, fontWeight: '600', color: colors.accent },
  way: { flexDirection: 'row', alignItems: 'center', gap: space.sm, padding: space.md },
  badge: { width: 23, height: 23 },
  track: { flex: 1, height: TRACK, borderRadius: TRACK / 2, backgroundColor: colors.line },
  progress: { height: TRACK, borderRadius: TRACK / 2, backgroundColor: colors.accent },
  label: {
    position: 'absolute',
    top: (TRACK - LABEL) / 2,
    height: LABEL,
    justifyContent: 'center',
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: LABEL / 2,
    backgroundColor: colors.accent,
  },
  unmeasured: { opacity: 0 },
  value: { ...font.small, color: colors.white },
  text: { ...font.note, paddingHorizontal: space.md, paddingBottom: space.md, textAlign: 'center' },
  missing: { color: colors.accent },
});

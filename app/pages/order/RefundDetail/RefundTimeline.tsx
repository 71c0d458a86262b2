import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { AfterSaleRecord } from 'app/domain/afterSale';
import { getRefundEvents, type RefundEvent } from 'app/domain/afterSale/progress';
import { useState } from 'react';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';

/** The history of a refund request. Shows only the latest event until the user expands it. */
export function RefundTimeline({ refund }: { refund: AfterSaleRecord }) {
  const [isExpanded, setExpanded] = useState(false);
  const events = getRefundEvents(refund);
  const shown = isExpanded ? events : events.slice(0, 1);
  return (
    <DetailCard title="退款进度">
      {shown.map((event, index) => (
        <Entry key={event.text} event={event} isLatest={index === 0} isLast={index === shown.length - 1} />
      ))}
      {events.length > 1 && (
        <TouchableOpacity style={styles.toggle} hitSlop={space.md} onPress={() => setExpanded(!isExpanded)}>
          <Text style={font.note}>{isExpanded ? '收起' : '展开'}</Text>
          <Iconfont type={isExpanded ? 'ic-up' : 'ic-drop'} size={12} color={colors.inkFaint} />
        </TouchableOpacity>
      )}
    </DetailCard>
  );
}

interface EntryProps {
  event: RefundEvent;
  isLatest: boolean;
  isLast: boolean;
}

const Entry = ({ event: { text, at }, isLatest, isLast }: EntryProps) => (
  <View style={styles.entry}>
    <View style={styles.rail}>
      <View style={[styles.dot, isLatest && styles.latestDot]} />
      {!isLast && <View style={styles.line} />}
    </View>
    <View style={[styles.texts, !isLast && styles.spaced]}>
      <Text numberOfLines={2} style={isLatest ? styles.latest : font.aside}>
        {text}
      </Text>
      {!!at && <Text style={[font.note, isLatest && styles.latestTime]}>{formatDate(at)}</Text>}
    </View>
  </View>
);

const DOT_SIZE = 8;

const styles = createStyles({
  entry: { flexDirection: 'row', gap: space.md },
  rail: { width: DOT_SIZE, alignItems: 'center', paddingTop: 9 },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2, backgroundColor: colors.inkOff },
  latestDot: { backgroundColor: colors.accent },
  line: { flex: 1, width: 1, marginBottom: -9, backgroundColor: colors.outline },
  texts: { flex: 1, gap: space.xs, paddingTop: space.xs },
  spaced: { paddingBottom: space.md },
  latest: { ...font.body, color: colors.accent },
  latestTime: { color: colors.accent },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.xs,
    marginTop: space.md,
  },
});

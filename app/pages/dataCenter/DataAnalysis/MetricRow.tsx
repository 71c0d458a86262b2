import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { dataFormat, type MetricType } from 'app/domain/report/dataFormat';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

interface MetricProps {
  title: string;
  today?: number;
  yesterday?: number;
  type?: MetricType;
}

interface MetricRowProps extends MetricProps {
  /** Called when the row is tapped, instead of expanding it. */
  onPress?: () => unknown;
  /** Details that are shown when the row is expanded. */
  children?: ReactNode;
}

/** Today's value of a metric, next to yesterday's total. */
export function MetricRow({ onPress, children, ...metric }: MetricRowProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.row}>
      <TouchableOpacity
        style={styles.line}
        disabled={!onPress && !children}
        onPress={onPress ?? (() => setOpen(!isOpen))}
      >
        <Metric {...metric} />
        <Iconfont type={isOpen ? 'xia' : 'ic-skip-right'} size={isOpen ? 18 : 14} color={colors.inkFaint} />
      </TouchableOpacity>
      {isOpen && <View style={styles.parts}>{children}</View>}
    </View>
  );
}

export const Metric = ({ title, today, yesterday, type }: MetricProps) => (
  <View style={styles.metric}>
    <Text style={font.body}>{title}</Text>
    <Text style={font.title}>
      {dataFormat(type, today)}
      <Text style={font.note}>{`/\u2002昨日全天\u2002${dataFormat(type, yesterday)}`}</Text>
    </Text>
  </View>
);

const styles = createStyles({
  row: { marginBottom: 1, backgroundColor: colors.white },
  line: { flexDirection: 'row', alignItems: 'center', padding: space.md },
  metric: { flex: 1, gap: space.xs },
  parts: { gap: space.md, paddingHorizontal: space.xl, paddingBottom: space.md },
});

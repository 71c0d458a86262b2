import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface OrderProgressStepsProps {
  steps: readonly string[];
  /** Index of the last completed step, or -1 if there is none. */
  current: number;
}

/** The progress of an order or a request, from left to right. */
export const OrderProgressSteps = ({ steps, current }: OrderProgressStepsProps) => (
  <View style={styles.bar}>
    {steps.map((title, index) => {
      const isReached = index <= current;
      return (
        <View
          key={title}
          style={styles.step}
          accessible
          accessibilityRole="image"
          accessibilityLabel={isReached ? `${title} 已完成` : title}
        >
          <View style={styles.track}>
            <Line isReached={isReached} isHidden={index === 0} />
            <Svg type={isReached ? 'xuanzeYixuan' : 'xuanzeWeixuan'} width={18} height={18} />
            <Line isReached={index < current} isHidden={index === steps.length - 1} />
          </View>
          <Text allowFontScaling numberOfLines={2} style={[styles.title, isReached && styles.reached]}>
            {title}
          </Text>
        </View>
      );
    })}
  </View>
);

const Line = ({ isReached, isHidden }: { isReached: boolean; isHidden: boolean }) => (
  <View style={[styles.line, isReached && styles.reachedLine, isHidden && styles.hidden]} />
);

const styles = createStyles({
  bar: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: space.xs },
  track: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  line: { flex: 1, height: 1, backgroundColor: colors.outline },
  reachedLine: { backgroundColor: colors.accent },
  hidden: { opacity: 0 },
  title: { ...font.note, textAlign: 'center' },
  reached: { color: colors.accent },
});

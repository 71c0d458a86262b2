import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { TimedProgress, TimedStep } from 'app/domain/sellerOrder/progress';
import { useState } from 'react';
import { View } from 'react-native';

interface TimedStepsProps {
  progress: TimedProgress;
  /** How many of the first steps to hide in the expanded list. They are shown only while they are the current step. */
  skipped?: number;
}

/**
 * The progress of an order or request, with the time of each step. Only the current step is shown until the user
 * expands the list.
 */
export function TimedSteps({ progress: { steps, current }, skipped = 0 }: TimedStepsProps) {
  const [isExpanded, setExpanded] = useState(false);
  const [from, to] = isExpanded ? [skipped, steps.length] : [current, current + 1];
  return (
    <View style={styles.steps}>
      {steps.slice(from, to).map((step, index) => (
        <Step
          key={step.name}
          step={step}
          isReached={from + index <= current}
          isLast={from + index === to - 1}
        />
      ))}
      <TouchableOpacity
        style={styles.toggle}
        hitSlop={space.md}
        accessibilityLabel={isExpanded ? '收起' : '展开'}
        onPress={() => setExpanded(!isExpanded)}
      >
        <Svg type={isExpanded ? 'icUp' : 'icDrop'} width={14} height={14} />
      </TouchableOpacity>
    </View>
  );
}

interface StepProps {
  step: TimedStep;
  isReached: boolean;
  isLast: boolean;
}

const Step = ({ step: { name, at }, isReached, isLast }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.rail}>
      <Svg type={isReached ? 'xuanzeYixuan' : 'xuanzeWeixuan'} width={ICON_SIZE} height={ICON_SIZE} />
      {!isLast && <View style={[styles.line, isReached && styles.reachedLine]} />}
    </View>
    <View style={[styles.texts, !isLast && styles.followed]}>
      <Text style={isReached ? font.body : font.aside}>{name}</Text>
      {isReached && <Text style={font.note}>{formatDate(at)}</Text>}
    </View>
  </View>
);

const ICON_SIZE = 16;

const styles = createStyles({
  steps: { marginTop: space.md },
  step: { flexDirection: 'row', gap: space.sm },
  rail: { width: ICON_SIZE, alignItems: 'center', paddingTop: 2 },
  line: { flex: 1, width: 1, backgroundColor: colors.outline },
  reachedLine: { backgroundColor: colors.accent },
  texts: { flex: 1, gap: space.xs },
  followed: { paddingBottom: space.md },
  toggle: { position: 'absolute', top: 0, right: 0, padding: space.xs },
});

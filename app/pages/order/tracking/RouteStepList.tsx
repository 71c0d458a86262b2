import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createRowKeys } from 'app/components/list/createRowKeys';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { RouteStep } from 'app/domain/shipment';
import { useState } from 'react';
import { View } from 'react-native';

const COLLAPSED_STEPS = 3;

interface RouteStepListProps {
  /** The steps, latest first. */
  steps?: readonly RouteStep[];
  /** Whether to show all steps. By default, the user has to expand the list. */
  hideSpread?: boolean;
}

/** Timeline of a parcel or an installation. */
export function RouteStepList({ steps, hideSpread = false }: RouteStepListProps) {
  const [isOpen, setOpen] = useState(false);
  if (!steps) return null;
  if (steps.length === 0) return <Text style={font.aside}>抱歉，您还没有路由信息呢~</Text>;
  const shown = isOpen || hideSpread ? steps : steps.slice(0, COLLAPSED_STEPS);
  const keys = createRowKeys(shown, ({ time, desc }) => `${time} ${desc}`);
  return (
    <View>
      {shown.map((step, index) => (
        <Step key={keys[index]} {...step} isCurrent={index === 0} isLast={index === shown.length - 1} />
      ))}
      {!hideSpread && steps.length > COLLAPSED_STEPS && (
        <TouchableOpacity style={styles.toggle} onPress={() => setOpen(!isOpen)}>
          <Text style={font.note}>{isOpen ? '收起' : '展开'}</Text>
          <Svg type={isOpen ? 'icUp' : 'icDrop'} width={12} height={12} />
        </TouchableOpacity>
      )}
    </View>
  );
}

interface StepProps extends RouteStep {
  isCurrent: boolean;
  isLast: boolean;
}

const Step = ({ desc, time, isCurrent, isLast }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.rail}>
      <View style={[styles.dot, isCurrent && styles.current]} />
      {!isLast && <View style={[styles.line, isCurrent && styles.current]} />}
    </View>
    <View style={[styles.texts, !isLast && styles.spaced]}>
      <Text numberOfLines={9} style={isCurrent ? styles.currentText : font.aside}>
        {desc}
      </Text>
      <Text style={isCurrent ? styles.currentTime : font.note}>{time}</Text>
    </View>
  </View>
);

const DOT_SIZE = 8;

const styles = createStyles({
  step: { flexDirection: 'row', gap: space.md },
  rail: { width: DOT_SIZE, alignItems: 'center' },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginTop: 6,
    borderRadius: DOT_SIZE,
    backgroundColor: colors.outline,
  },
  line: { flex: 1, width: 1, backgroundColor: colors.outline },
  current: { backgroundColor: colors.accent },
  texts: { flex: 1, gap: space.xs },
  spaced: { paddingBottom: space.lg },
  currentText: { ...font.body, color: colors.accent },
  currentTime: { ...font.note, color: colors.accent },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 36,
  },
});

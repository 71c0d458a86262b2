import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { rowKeys } from 'app/components/list/rowKeys';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { RouteStep } from 'app/records/shipment';
import { useState } from 'react';
import { View } from 'react-native';

const FOLDED = 3;

interface RouteStepListProps {
  /** The present step first. */
  steps?: readonly RouteStep[];
  /** Shows all of them at once. */
  hideSpread?: boolean;
}

/** The way of a parcel, or of an installation. */
export function RouteStepList({ steps, hideSpread = false }: RouteStepListProps) {
  const [isOpen, setOpen] = useState(false);
  if (!steps) return null;
  if (steps.length === 0) return <Text style={font.aside}>抱歉，您还没有路由信息呢~</Text>;
  const shown = isOpen || hideSpread ? steps : steps.slice(0, FOLDED);
  const keys = rowKeys(shown, ({ time, desc }) => `${time} ${desc}`);
  return (
    <View>
      {shown.map((step, index) => (
        <Step key={keys[index]} {...step} isPresent={index === 0} isLast={index === shown.length - 1} />
      ))}
      {!hideSpread && steps.length > FOLDED && (
        <TouchableOpacity style={styles.toggle} onPress={() => setOpen(!isOpen)}>
          <Text style={font.note}>{isOpen ? '收起' : '展开'}</Text>
          <Svg type={isOpen ? 'icUp' : 'icDrop'} width={12} height={12} />
        </TouchableOpacity>
      )}
    </View>
  );
}

interface StepProps extends RouteStep {
  isPresent: boolean;
  isLast: boolean;
}

const Step = ({ desc, time, isPresent, isLast }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.way}>
      <View style={[styles.dot, isPresent && styles.present]} />
      {!isLast && <View style={[styles.line, isPresent && styles.present]} />}
    </View>
    <View style={[styles.texts, !isLast && styles.apart]}>
      <Text numberOfLines={9} style={isPresent ? styles.presentText : font.aside}>
        {desc}
      </Text>
      <Text style={isPresent ? styles.presentTime : font.note}>{time}</Text>
    </View>
  </View>
);

const DOT = 8;

const styles = createStyles({
  step: { flexDirection: 'row', gap: space.md },
  way: { width: DOT, alignItems: 'center' },
  dot: { width: DOT, height: DOT, marginTop: 6, borderRadius: DOT, backgroundColor: colors.outline },
  line: { flex: 1, width: 1, backgroundColor: colors.outline },
  present: { backgroundColor: colors.accent },
  texts: { flex: 1, gap: space.xs },
  apart: { paddingBottom: space.lg },
  presentText: { ...font.body, color: colors.accent },
  presentTime: { ...font.note, color: colors.accent },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 36,
  },
});

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { View } from 'react-native';
import type { ActivityInfo } from './activityInfo';

/** The steps of a booking or presale, with the current one highlighted. */
export function ProcessBanner({ activity }: { activity: ActivityInfo }) {
  const { type, steps, stage, isStart } = activity;
  const isBooking = type === PromotionType.booking;
  return (
    <View style={styles.steps}>
      {steps.map(({ text, times }, index) => {
        const isActive = isStart && stage === index + 1;
        const active = isBooking ? styles.red : styles.dark;
        return (
          <View key={text} style={[styles.step, isBooking ? { flexGrow: index + 1 } : styles.equal]}>
            <Text style={[styles.text, isActive && active]}>{text}</Text>
            <View style={styles.track}>
              <View style={[styles.bar, isActive && styles.reached]} />
              <View style={[styles.mark, isActive && styles.reached]} />
            </View>
            {times && (
              <Text style={[styles.text, isActive && active]}>
                {times.map((time) => formatDate(time, 'MM.DD')).join('-')}
              </Text>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = createStyles({
  steps: {
    flexDirection: 'row',
    paddingHorizontal: space.md,
    paddingVertical: space.md,
    backgroundColor: colors.white,
  },
  step: { flexShrink: 1, alignItems: 'center', gap: space.xs },
  equal: { flex: 1 },
  text: { ...font.small, color: colors.inkFaint },
  red: { color: colors.red },
  dark: { color: colors.ink },
  track: { width: '100%', height: 8, alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', width: '100%', height: 2, backgroundColor: colors.outline },
  mark: {
    width: 6,
    height: 6,
    backgroundColor: colors.outline,
    transform: [{ rotate: '45deg' }],
  },
  reached: { backgroundColor: colors.red },
});

import { CountDown } from 'app/components/countdown/CountDown';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { formatPrice } from 'app/core/format/money';
import { View } from 'react-native';
import type { ActivityInfo } from './activityInfo';
import { getDepositValue, type Presale } from './presale';

interface PresellBannerProps {
  activity: ActivityInfo;
  presale: Presale;
  diffTime: number;
  /** Called when another deposit stage begins, because the deposit changes then. */
  onEnd: () => void;
}

const STAGES_SHOWN = 3;

/** The deposit and the final payment of a presale. */
export function PresellBanner({ activity, presale, diffTime, onEnd }: PresellBannerProps) {
  const { depositFee, expandedDepositFee, isDeposit, tieredPricingByTime, currentDeposit } = presale;
  const note = isDeposit ? `抵 ¥${formatPrice(expandedDepositFee)}` : tieredPricingByTime ? '可抵' : '';
  const finalPayment = activity.promotionPrice - expandedDepositFee;
  const nextChange = activity.isStart ? currentDeposit?.endAt : currentDeposit?.startAt;
  return (
    <View style={styles.block}>
      <Amount label="定金" fee={depositFee} note={note} />
      {!tieredPricingByTime && <Amount label="尾款" fee={finalPayment} />}
      {tieredPricingByTime && currentDeposit && (
        <View style={styles.stages}>
          {presale.depositInfo.slice(0, STAGES_SHOWN).map((stage) => {
            const isActive = activity.isStart && stage === currentDeposit;
            const pattern = isActive ? 'MM.DD HH:mm:ss' : 'MM.DD';
            return (
              <View key={stage.startAt} style={styles.stage}>
                <View style={[styles.pill, isActive && styles.activePill]}>
                  <Text style={[font.small, isActive && styles.activeFee]}>
                    {`¥${formatPrice(getDepositValue(stage))}`}
                  </Text>
                </View>
                <Text style={[styles.window, isActive && styles.activeWindow]}>
                  {[stage.startAt, stage.endAt].map((time) => formatDate(time, pattern)).join('-')}
                </Text>
              </View>
            );
          })}
        </View>
      )}
      {nextChange !== undefined && (
        <CountDown endTime={nextChange} diffTime={diffTime} onFinish={onEnd}>
          {() => null}
        </CountDown>
      )}
    </View>
  );
}

const Amount = ({ label, fee, note }: { label: string; fee: number; note?: string }) => (
  <View style={styles.amount}>
    <Text style={font.body}>{label}</Text>
    <Text style={styles.red}>{`¥${formatPrice(fee)}`}</Text>
    <Text style={font.note}>{note}</Text>
  </View>
);

const styles = createStyles({
  block: { gap: space.xs, padding: space.md, paddingBottom: 0, backgroundColor: colors.white },
  amount: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  red: { ...font.heading, color: colors.red },
  stages: { flexDirection: 'row', gap: space.xs, height: 55, paddingTop: space.sm },
  /** Shares the row equally, but is at least as wide as its dates. */
  stage: { flexGrow: 1, alignItems: 'center', gap: space.xs },
  pill: {
    height: 24,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.line,
  },
  activePill: { backgroundColor: colors.red },
  activeFee: { color: colors.white },
  window: { ...font.tag, color: colors.inkSoft },
  activeWindow: { fontSize: 11, color: colors.ink },
});

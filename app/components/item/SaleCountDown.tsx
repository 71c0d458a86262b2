import { Time } from 'app/components/countdown/BoxedCountDown';
import { CountDown } from 'app/components/countdown/CountDown';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { SeckillShow } from 'app/domain/flashSale';
import { View } from 'react-native';

interface SaleCountDownProps extends Pick<SeckillShow, 'isCurrent' | 'firstEndAt' | 'time'> {
  /** Clock offset for the countdown, in ms. See `getDiffTime`. */
  diffTime: number;
}

/** Countdown to the start or the end of a flash sale. */
export const SaleCountDown = ({ isCurrent, firstEndAt, time, diffTime }: SaleCountDownProps) => (
  <View style={styles.time}>
    <Text style={styles.label}>{isCurrent ? '距结束' : '距开始'}</Text>
    <CountDown endTime={Number(isCurrent ? firstEndAt : time)} diffTime={diffTime}>
      {({ day, hour, minute, second }) => (
        <>
          {day > 0 && <Time time={day} />}
          <Time time={hour} />
          <Time time={minute} />
          <Time time={second} pre="" />
        </>
      )}
    </CountDown>
  </View>
);

const styles = createStyles({
  time: { flexDirection: 'row', alignItems: 'center' },
  label: { ...font.note, marginRight: space.xs },
});

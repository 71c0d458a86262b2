import { CountDown } from 'app/components/countdown/CountDown';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { useState } from 'react';

/** Shows how much time is left to pay for the orders. */
export function PaymentCountdown({ payUntil }: { payUntil?: number }) {
  const [isOver, setOver] = useState(false);
  if (payUntil === undefined) return null;
  if (isOver) return <Text style={font.warning}>已过期，请重新下单</Text>;
  return (
    <CountDown endTime={payUntil} onFinish={() => setOver(true)}>
      {({ day, hour, minute, second }) => (
        <Text style={font.warning}>
          {`请在${day > 0 ? `${day}天` : ''}${hour}:${minute}:${second}内完成支付`}
        </Text>
      )}
    </CountDown>
  );
}

import { CountDown } from 'app/components/countdown/CountDown';
import { OrderCountDown } from 'app/components/countdown/OrderCountDown';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { useState } from 'react';
import { Sample } from './Sample';

export default function CountDowns() {
  const [start] = useState(Date.now);
  return (
    <>
      <Sample name="CountDown" row>
        <CountDown endTime={start + 93_784_000} onFinish={() => Toast.info('活动结束')}>
          {({ day, hour, minute, second, getFormatTime }) => (
            <Text>{[day, '天', ...getFormatTime([hour, minute, second])].join(' ')}</Text>
          )}
        </CountDown>
      </Sample>
      <Sample name="OrderCountDown" row>
        <OrderCountDown distance={1799} preText="请在" backText="内完成支付" />
        <OrderCountDown distance={777_600} backText="后将自动确认收货" />
      </Sample>
    </>
  );
}

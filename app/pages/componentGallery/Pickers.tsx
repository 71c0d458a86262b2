import { DatePicker } from 'app/components/kit/picker/DatePicker';
import { Picker } from 'app/components/kit/picker/Picker';
import { Text } from 'app/components/kit/Text';
import { formatDate } from 'app/core/format/date';
import { useState } from 'react';
import { Sample } from './Sample';

const channels = ['全部渠道', '商城', '专卖店', '微店'].map((label, value) => ({ label, value }));

export default function Pickers() {
  const [channel, setChannel] = useState(1);
  const [day, setDay] = useState(new Date(2024, 0, 31));
  return (
    <>
      <Sample name="Picker" row>
        <Picker title="选择渠道" data={channels} value={channel} onChange={setChannel}>
          <Picker.PickerItem>
            <Text>{channels[channel].label}</Text>
          </Picker.PickerItem>
        </Picker>
      </Sample>
      <Sample name="DatePicker" row>
        <DatePicker
          title="选择日期"
          value={day}
          minDate={new Date(1900, 0, 1)}
          maxDate={new Date()}
          onChange={setDay}
        >
          <Picker.PickerItem>
            <Text>{formatDate(day, 'Y-M-D')}</Text>
          </Picker.PickerItem>
        </DatePicker>
        <DatePicker mode="month" title="选择月份" value={day} onChange={setDay}>
          <Picker.PickerItem>
            <Text>{formatDate(day, 'Y年M月')}</Text>
          </Picker.PickerItem>
        </DatePicker>
      </Sample>
    </>
  );
}

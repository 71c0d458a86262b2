import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { AntdButton } from 'app/components/kit/AntdButton';
import { Checkbox } from 'app/components/kit/Checkbox';
import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { Stepper } from 'app/components/kit/Stepper';
import { SwipeAction } from 'app/components/kit/SwipeAction';
import { Switch } from 'app/components/kit/Switch';
import { Text } from 'app/components/kit/Text';
import { wait } from 'app/core/wait';
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from './Sample';

const simulateRequest = () => wait(1000);

export default function Controls() {
  const [isOn, setOn] = useState(true);
  const [count, setCount] = useState(2);
  return (
    <>
      <Sample name="Checkbox, IconCheckBox" row>
        <Checkbox checked={isOn} onChange={setOn}>
          设为默认地址
        </Checkbox>
        <Checkbox checked={!isOn} onChange={() => setOn(!isOn)} />
        <IconCheckBox checked={isOn} onSelect={() => setOn(!isOn)} textChildren={<Text>全选</Text>} />
        <IconCheckBox isDisabled textChildren={<Text>无货</Text>} />
        <IconCheckBox isDisabled checked />
      </Sample>
      <Sample name="Switch" row>
        <Switch checked={isOn} onChange={setOn} />
        <Switch checked={!isOn} onChange={() => setOn(!isOn)} />
        <Switch checked disabled />
      </Sample>
      <Sample name="Stepper" row>
        <Stepper value={count} min={1} max={5} onChange={setCount} />
        <Stepper value={1} min={1} onChange={setCount} />
        <Stepper value={3} disabled onChange={setCount} />
        <Stepper value={count} showNumber={false} onChange={setCount} />
      </Sample>
      <Sample name="AntdButton" row>
        <AntdButton title="提交" onPress={simulateRequest} />
        <AntdButton title="提交中" loading />
        <AntdButton title="提交" disabled />
        <AntdButton title="取消" backgroundColor="#777777" backgroundColorOpacity={0.5} borderWidth={0} />
        <AntdButton title="全部提现" type="link" onPress={simulateRequest} />
        <AntdButton title="添加银行卡" type="link" icon="ic_search_M" />
        <AntdButton title="全部提现" type="link" disabled />
      </Sample>
      <Sample name="SwipeAction">
        <SwipeAction
          right={[
            { text: '取消', backgroundColor: '#777777', onPress: () => {} },
            { text: '删除', onPress: simulateRequest },
          ]}
        >
          <Text style={{ lineHeight: 60, textAlign: 'center' }}>向左滑动</Text>
        </SwipeAction>
      </Sample>
      <Sample name="ActivityIndicator">
        <View style={{ height: 140 }}>
          <ActivityIndicator animating />
          <ActivityIndicator animating toast={false} />
        </View>
      </Sample>
    </>
  );
}

import { CountDown } from 'app/components/countdown/CountDown';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { FullWidthImage, type SizedImage } from 'cms/FullWidthImage';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useReducer } from 'react';
import { View } from 'react-native';
import { type CountdownElement, TimeElement } from './TimeElement';

interface Phases<Value> {
  processing?: Value;
  /** Used when the time is up. By default `processing` stays. */
  after?: Value;
}

type CountdownRecord = DesignWidgetRecord<{
  endTime?: number;
  images?: Phases<SizedImage>;
  links?: Phases<DesignLink>;
  elements?: CountdownElement[];
}>;

/** An image with a countdown on it. The image and its link can change when the time is up. */
export default function DesignCountdown({ designContext: { content, style } }: WidgetProps<CountdownRecord>) {
  const { gotoPage } = useWidgetHost();
  const { endTime = 0, images, links, elements = [] } = content?.data ?? {};
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const isOver = Date.now() >= endTime;
  const getCurrent = <Value,>(phases?: Phases<Value>) => (isOver && phases?.after) || phases?.processing;
  const image = getCurrent(images);
  return (
    <TouchableOpacity
      activeOpacity={1}
      style={[styles.clip, getStyles(style, ['margin'])]}
      onPress={() => gotoPage(getCurrent(links))}
    >
      <View style={[styles.clip, getStyles(style, ['img'])]}>
        <FullWidthImage image={image} accessibilityLabel="活动" />
        {!isOver && (
          <CountDown endTime={endTime} onFinish={rerender}>
            {({ day, hour, minute, second }) => {
              const times = {
                days: String(day).padStart(2, '0'),
                hours: hour,
                minutes: minute,
                seconds: second,
              };
              return elements.map((element, index) => (
                <TimeElement key={element.uid ?? index} element={element} times={times} />
              ));
            }}
          </CountDown>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({ clip: { overflow: 'hidden' } });

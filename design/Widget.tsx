import { FailureGuard } from 'app/components/FailureGuard';
import { memo } from 'react';
import { type LayoutChangeEvent, View, type ViewStyle } from 'react-native';
import type { DesignWidgetRecord } from './records';
import { getComponent } from './registry';
import { convertStyle } from './styles';

/** What a widget takes of its page: its height, and the margins of its box. */
export interface Extent {
  above: number;
  height: number;
  below: number;
}

function extentOf(height: number, style: ViewStyle): Extent {
  const { margin = 0, marginVertical = margin, marginTop, marginBottom } = style;
  return {
    above: Number(marginTop ?? marginVertical),
    height,
    below: Number(marginBottom ?? marginVertical),
  };
}

interface WidgetBoxProps {
  record: DesignWidgetRecord;
  onExtent?: (key: string, extent: Extent) => void;
}

/** A widget in its box. One that this app doesn't know is left out. */
export const Widget = memo(function Widget({ record, onExtent }: WidgetBoxProps) {
  const { key, component, noWrapContainer, __styles } = record;
  const Component = component ? getComponent(component) : undefined;
  if (!Component) {
    if (component) console.warn(`not found component: ${component}!`);
    return null;
  }
  const widget = (
    <FailureGuard name={component} subject={record}>
      <Component designContext={record as never} />
    </FailureGuard>
  );
  if (noWrapContainer) return widget;
  const style = convertStyle(__styles);
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    onExtent?.(key, extentOf(nativeEvent.layout.height, style));
  return (
    <View style={style} onLayout={measure}>
      {widget}
    </View>
  );
});

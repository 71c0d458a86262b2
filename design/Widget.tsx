import { memo } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import type { DesignWidgetRecord } from './records';
import { getComponent } from './registry';
import { convertStyle } from './styles';
import { WidgetBoundary } from './WidgetBoundary';

interface WidgetBoxProps {
  record: DesignWidgetRecord;
  onHeight?: (key: string, height: number) => void;
}

/** A widget in its box. One that this app doesn't know is left out. */
export const Widget = memo(function Widget({ record, onHeight }: WidgetBoxProps) {
  const { key, component, noWrapContainer, __styles } = record;
  const Component = component ? getComponent(component) : undefined;
  if (!Component) {
    if (component) console.warn(`not found component: ${component}!`);
    return null;
  }
  const widget = (
    <WidgetBoundary name={component} subject={record}>
      <Component designContext={record as never} />
    </WidgetBoundary>
  );
  if (noWrapContainer) return widget;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onHeight?.(key, nativeEvent.layout.height);
  return (
    <View style={convertStyle(__styles)} onLayout={measure}>
      {widget}
    </View>
  );
});

import { FailureGuard } from 'app/components/FailureGuard';
import { memo, type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewStyle } from 'react-native';
import type { DesignWidgetRecord } from './records';
import { canRest, getComponent } from './registry';
import { convertStyle } from './styles';
import { useHeightAtRest } from './useHeightAtRest';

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

/** A widget in its box. One that can't be drawn is left out, and so is one that this app doesn't know. */
export const Widget = memo(function Widget(props: WidgetBoxProps) {
  return (
    <FailureGuard name={String(props.record.component)} subject={props.record}>
      <BoxedWidget {...props} />
    </FailureGuard>
  );
});

function BoxedWidget({ record, onExtent }: WidgetBoxProps) {
  const { component, noWrapContainer } = record;
  const Component = component ? getComponent(component) : undefined;
  if (!Component) {
    if (component) console.warn(`not found component: ${component}!`);
    return null;
  }
  const widget = <Component designContext={record as never} />;
  return noWrapContainer ? (
    widget
  ) : (
    <Box record={record} onExtent={onExtent}>
      {widget}
    </Box>
  );
}

function Box({ record, onExtent, children }: WidgetBoxProps & { children: ReactNode }) {
  const { key, component, __styles } = record;
  const box = useRef<View>(null);
  const heightAtRest = useHeightAtRest(box, canRest(component));
  const style = convertStyle(__styles);
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    onExtent?.(key, extentOf(nativeEvent.layout.height, style));
  const isResting = heightAtRest !== undefined;
  return (
    <View ref={box} style={[style, isResting && { height: heightAtRest }]} onLayout={measure}>
      {!isResting && children}
    </View>
  );
}

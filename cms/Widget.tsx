import { ErrorBoundary } from 'app/components/ErrorBoundary';
import { HoldContext } from 'app/components/kit/useHeightPending';
import { createStyles } from 'app/components/style/createStyles';
import { useScale } from 'app/components/style/window';
import { memo, type ReactNode, useCallback, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewStyle } from 'react-native';
import type { DesignWidgetRecord } from './records';
import { canUnmountOffscreen, getComponent } from './registry';
import { convertStyle } from './styles';
import type { Extent } from './useAnchors';
import { useOffscreenHeight } from './useOffscreenHeight';
import { useWasSeen } from './useWasSeen';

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
  /** Ends the page at this widget for as long as it is to find its height. */
  hold?: (key: string) => () => void;
  /** A widget above is still to find its height. What has been in sight stays there. */
  isHeld?: boolean;
}

/** A widget in its box. One that can't be drawn is left out, and so is one that this app doesn't know. */
export const Widget = memo(function Widget(props: WidgetBoxProps) {
  return (
    <ErrorBoundary name={String(props.record.component)} subject={props.record}>
      <BoxedWidget {...props} />
    </ErrorBoundary>
  );
});

function BoxedWidget(props: WidgetBoxProps) {
  const { component, noWrapContainer } = props.record;
  // Re-renders the widget when the phone is unfolded. One without state of its own is mounted again, which also measures
  // it again.
  const scale = useScale();
  const key = canUnmountOffscreen(component) ? scale : undefined;
  const Component = component ? getComponent(component) : undefined;
  if (!Component) {
    if (component) console.warn(`not found component: ${component}!`);
    return null;
  }
  const widget = <Component key={key} designContext={props.record as never} />;
  return noWrapContainer ? (
    widget
  ) : (
    <Box key={key} {...props}>
      {widget}
    </Box>
  );
}

function Box({ record, onExtent, hold, isHeld = false, children }: WidgetBoxProps & { children: ReactNode }) {
  const { key, component, __styles } = record;
  const box = useRef<View>(null);
  const heightAtRest = useOffscreenHeight(box, canUnmountOffscreen(component));
  const style = convertStyle(__styles);
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    onExtent?.(key, extentOf(nativeEvent.layout.height, style));
  const isResting = heightAtRest !== undefined;
  const wasSeen = useWasSeen(!isHeld);
  const holdHere = useCallback(() => hold?.(key) ?? (() => {}), [hold, key]);
  return (
    <View
      ref={box}
      // Android takes apart what isn't kept together when it comes into sight.
      collapsable={false}
      style={[style, isResting && { height: heightAtRest }, isHeld && !wasSeen && styles.unseen]}
      onLayout={measure}
    >
      <HoldContext.Provider value={holdHere}>{!isResting && children}</HoldContext.Provider>
    </View>
  );
}

const styles = createStyles({ unseen: { opacity: 0, pointerEvents: 'none' } });

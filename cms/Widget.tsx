import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { HeightPendingContext } from 'app/components/loading/useHeightPending';
import { createStyles } from 'app/components/style/createStyles';
import { useScale } from 'app/components/style/windowSize';
import { memo, type ReactNode, useCallback, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewStyle } from 'react-native';
import type { DesignWidgetRecord } from './records';
import { canUnmountOffscreen, getComponent } from './registry';
import { convertStyle } from './styles';
import type { WidgetExtent } from './useAnchors';
import { useOffscreenHeight } from './useOffscreenHeight';
import { useWasSeen } from './useWasSeen';

function getExtent(height: number, style: ViewStyle): WidgetExtent {
  const { margin = 0, marginVertical = margin, marginTop, marginBottom } = style;
  return {
    marginTop: Number(marginTop ?? marginVertical),
    height,
    marginBottom: Number(marginBottom ?? marginVertical),
  };
}

interface WidgetBoxProps {
  record: DesignWidgetRecord;
  onExtent?: (key: string, extent: WidgetExtent) => void;
  /**
   * Hides everything below this widget while its height is unknown, to avoid a layout shift. Returns a function that
   * shows it again.
   */
  markHeightPending?: (key: string) => () => void;
  /** True while a widget above has an unknown height. This widget is then hidden, unless it was already visible. */
  isBelowPending?: boolean;
}

/**
 * Shows a widget in its styled box. Skips widgets that throw an error, and those that this app version doesn't know.
 */
export const Widget = memo(function Widget(props: WidgetBoxProps) {
  return (
    <ErrorBoundary name={String(props.record.component)} resetKey={props.record}>
      <BoxedWidget {...props} />
    </ErrorBoundary>
  );
});

function BoxedWidget(props: WidgetBoxProps) {
  const { component, noWrapContainer } = props.record;
  // Re-render the widget when a foldable phone is opened or closed, because lengths depend on the window. Widgets
  // without state are remounted, so that they are also measured again.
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

function Box({
  record,
  onExtent,
  markHeightPending,
  isBelowPending = false,
  children,
}: WidgetBoxProps & { children: ReactNode }) {
  const { key, component, __styles } = record;
  const box = useRef<View>(null);
  const offscreenHeight = useOffscreenHeight(box, canUnmountOffscreen(component));
  const style = convertStyle(__styles);
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    onExtent?.(key, getExtent(nativeEvent.layout.height, style));
  const isUnmounted = offscreenHeight !== undefined;
  const wasSeen = useWasSeen(!isBelowPending);
  const markThisPending = useCallback(() => markHeightPending?.(key) ?? (() => {}), [markHeightPending, key]);
  return (
    <View
      ref={box}
      // Prevent Android's view flattening, which would detach and re-attach the children when the widget becomes
      // visible.
      collapsable={false}
      style={[
        style,
        isUnmounted && { height: offscreenHeight },
        isBelowPending && !wasSeen && styles.invisible,
      ]}
      onLayout={measure}
    >
      <HeightPendingContext.Provider value={markThisPending}>
        {!isUnmounted && children}
      </HeightPendingContext.Provider>
    </View>
  );
}

const styles = createStyles({ invisible: { opacity: 0, pointerEvents: 'none' } });

import { PullView } from 'app/components/pullToRefresh/PullView';
import { usePullToRefresh } from 'app/components/pullToRefresh/usePullToRefresh';
import type { ReactElement, Ref } from 'react';
import { type ScrollViewProps as NativeProps, ScrollView as NativeScrollView } from 'react-native';
import { type RefreshControlProps, runRefresh } from './RefreshControl';
import { useKeyboardScrolling } from './useKeyboardScrolling';

export interface ScrollViewProps extends Omit<NativeProps, 'refreshControl'> {
  refreshControl?: ReactElement<RefreshControlProps>;
  ref?: Ref<NativeScrollView>;
}

/** The app's scroll view. For pull-to-refresh, pass a `RefreshControl` as `refreshControl`. */
export function ScrollView({ refreshControl, onScroll, style, ref, ...props }: ScrollViewProps) {
  const scrollerRef = useKeyboardScrolling(ref);
  const control = usePullToRefresh(async () => refreshControl && runRefresh(refreshControl.props));
  const scroller = (
    <NativeScrollView
      ref={scrollerRef}
      showsVerticalScrollIndicator={false}
      // Browsers hide both scroll bars if one of them is off, so leave it on if the view doesn't scroll sideways.
      showsHorizontalScrollIndicator={!props.horizontal}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      {...props}
      {...(refreshControl && { bounces: false, overScrollMode: 'never' })}
      style={refreshControl ? undefined : style}
      onScroll={(event) => {
        control.onScroll(event);
        onScroll?.(event);
      }}
    />
  );
  return refreshControl ? (
    <PullView control={control} color={refreshControl.props.color} style={style}>
      {scroller}
    </PullView>
  ) : (
    scroller
  );
}

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { type ReactNode, useSyncExternalStore } from 'react';
import { ActivityIndicator, Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { INDICATOR_HEIGHT, type Pull } from './createPull';
import { PullGesture } from './PullGesture';
import type { PullControl } from './usePullToRefresh';

/** The texts of the indicator. */
export interface RefreshTitles {
  refreshableTitlePull?: string;
  refreshableTitleRelease?: string;
  refreshableTitleRefreshing?: string;
  refreshableTitleFinish?: string;
}

interface PullViewProps extends RefreshTitles {
  control: PullControl;
  /** Color of the indicator. By default gray. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Contains a scroll view that can be pulled down, and shows the indicator above it. `control` comes from
 * `usePullToRefresh`.
 */
export const PullView = ({
  control: { pull, translateY },
  color,
  style,
  children,
  ...titles
}: PullViewProps) => (
  <PullGesture pull={pull} style={style}>
    <Animated.View style={[styles.content, { transform: [{ translateY }] }]}>
      <Indicator pull={pull} color={color} {...titles} />
      {children}
    </Animated.View>
  </PullGesture>
);

function Indicator({
  pull,
  color = colors.inkSoft,
  refreshableTitlePull = '下拉刷新...',
  refreshableTitleRelease = '松手刷新...',
  refreshableTitleRefreshing = '数据更新中...',
  refreshableTitleFinish = '数据更新完成...',
}: RefreshTitles & { pull: Pull; color?: string }) {
  const state = useSyncExternalStore(pull.subscribe, pull.getState, pull.getState);
  if (state === 'free') return null;
  const titles = {
    pulling: refreshableTitlePull,
    ready: refreshableTitleRelease,
    refreshing: refreshableTitleRefreshing,
    finished: refreshableTitleFinish,
    failed: NETWORK_ERROR_MESSAGE,
  };
  return (
    <View style={styles.indicator} accessibilityLiveRegion="polite">
      {state !== 'failed' && <ActivityIndicator size="small" color={color} />}
      <Text style={[font.aside, { color }]}>{titles[state]}</Text>
    </View>
  );
}

const styles = createStyles({
  content: { flex: 1 },
  indicator: {
    position: 'absolute',
    top: -INDICATOR_HEIGHT,
    left: 0,
    right: 0,
    height: INDICATOR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
  },
});

import { createStyles } from 'app/components/style/createStyles';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface FoldState {
  /** Whether the content is taller than the collapsed view, so that it can be expanded. */
  showMore: boolean;
  /** Whether the whole content is visible. */
  visible: boolean;
  /** The opposite of `visible`. */
  isFold: boolean;
}

interface FoldViewProps {
  /** Style of the content. Its `height` is the height of one row. */
  style?: StyleProp<ViewStyle>;
  /** The number of rows to show when collapsed. By default 1. */
  layer?: number;
  /** False renders nothing. By default true. */
  isRender?: boolean;
  wrapStyle?: StyleProp<ViewStyle>;
  children?: ReactNode | ((fold: FoldState) => ReactNode);
  /** Renders the button that expands and collapses the content. Only called if the content doesn't fit. */
  component?: (toggle: { toggleVisible: () => void; visible: boolean; showHeight: number }) => ReactNode;
}

/** Collapses its content to a number of rows. The content is measured only once, so set a `key` if it can change. */
export function FoldView({
  style,
  layer = 1,
  isRender = true,
  wrapStyle,
  children,
  component,
}: FoldViewProps) {
  const [measured, setMeasured] = useState(false);
  const [showMore, setShowMore] = useState(false);
  const [visible, setVisible] = useState(true);
  if (!isRender) return null;

  const { height, ...innerStyle } = StyleSheet.flatten(style) ?? {};
  const showHeight = Number(height) || 0;
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (measured || layout.height === 0) return;
    // Allow half a row more, because Android rounds the height of each line to whole pixels.
    const isTaller = layout.height > showHeight * (layer + 0.5);
    setMeasured(true);
    setShowMore(isTaller);
    setVisible(!isTaller);
  };
  const folded = !visible && { height: showHeight * layer };
  return (
    <View style={wrapStyle}>
      <View style={[styles.inner, innerStyle, folded]} onLayout={measure}>
        {typeof children === 'function' ? children({ showMore, visible, isFold: !visible }) : children}
      </View>
      {showMore && component?.({ toggleVisible: () => setVisible(!visible), visible, showHeight })}
    </View>
  );
}

const styles = createStyles({
  inner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    marginBottom: 6,
    overflow: 'hidden',
  },
});

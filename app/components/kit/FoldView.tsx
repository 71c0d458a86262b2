import { createStyles } from 'app/components/style/createStyles';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface FoldState {
  /** The content is taller than the fold. */
  showMore: boolean;
  /** It is shown in full. */
  visible: boolean;
  isFold: boolean;
}

interface FoldViewProps {
  /** Of the inner area; `height` is the height of one row. */
  style?: StyleProp<ViewStyle>;
  /** How many rows stay when folded. */
  layer?: number;
  isRender?: boolean;
  wrapStyle?: StyleProp<ViewStyle>;
  children?: ReactNode | ((fold: FoldState) => ReactNode);
  /** Draws what folds and unfolds. */
  component?: (toggle: { toggleVisible: () => void; visible: boolean; showHeight: number }) => ReactNode;
}

/** Folds its content to a number of rows. The content is measured once. */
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
    // Half a row more: Android makes each line a whole number of pixels.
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

import { Iconfont } from 'app/components/kit/Iconfont';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

type Styled = ReactElement<{ style?: StyleProp<ViewStyle> }>;

const withStyle = (child: ReactNode, style: ViewStyle) =>
  isValidElement(child)
    ? cloneElement(child as Styled, { style: [(child as Styled).props.style, style] })
    : child;

interface ListProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Rows with lines between them. */
export function List({ children, style }: ListProps) {
  const rows = Children.toArray(children);
  return (
    <View style={[styles.list, style]}>
      {rows.map((row, index) => (index === rows.length - 1 ? withStyle(row, styles.last) : row))}
    </View>
  );
}

interface ListItemProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  warpStyle?: StyleProp<ViewStyle>;
  onClick?: () => void;
  /** Without the arrow. */
  noIcon?: boolean;
}

/** One row, whose children share its width. */
export const ListItem = ({ children, style, warpStyle, onClick, noIcon = false }: ListItemProps) => (
  <Pressable style={warpStyle} onPress={onClick} accessibilityRole={onClick && 'button'}>
    <View style={[styles.row, style]}>
      {Children.map(children, (child) => withStyle(child, styles.share))}
      {!noIcon && (
        <Iconfont type="ic-skip-right" size={18} color={theme.color_text_placeholder} style={styles.arrow} />
      )}
    </View>
  </Pressable>
);

const styles = createStyles({
  list: { paddingHorizontal: 12 },
  last: { borderBottomWidth: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: theme.border_color_grey,
  },
  share: { flex: 1 },
  arrow: { width: 22 },
});

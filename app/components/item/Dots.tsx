import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface DotsProps {
  /** One dot for each entry. */
  list: readonly unknown[];
  activeIndex: number;
  /** What lies under them is dark. */
  hasDarkBackground?: boolean;
  /** Goes to a page; without it the dots take no taps. */
  onPress?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
}

/** Tells which of several pages is shown, over their lower edge. */
export const Dots = ({
  list,
  activeIndex,
  hasDarkBackground = false,
  onPress,
  style,
  dotStyle,
}: DotsProps) => (
  <View style={[styles.dots, style]} pointerEvents={onPress ? 'box-none' : 'none'}>
    {list.map((_, index) => {
      const dotStyles = [
        styles.dot,
        hasDarkBackground && styles.onDark,
        index === activeIndex && (hasDarkBackground ? styles.activeOnDark : styles.active),
        dotStyle,
      ];
      return onPress ? (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its position
          key={index}
          hitSlop={TAP_SLOP}
          onPress={() => onPress(index)}
          accessibilityRole="button"
          accessibilityLabel={`第${index + 1}页`}
          style={dotStyles}
        />
      ) : (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its position
        <View key={index} style={dotStyles} />
      );
    })}
  </View>
);

const TAP_SLOP = { top: 12, bottom: 12, left: 3, right: 3 };

const styles = createStyles({
  dots: {
    position: 'absolute',
    bottom: 24,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
  },
  dot: {
    width: 5,
    height: 5,
    marginHorizontal: 3,
    borderRadius: 2.5,
    backgroundColor: colors.outline,
  },
  active: { backgroundColor: colors.ink },
  onDark: { backgroundColor: colors.inkSoft },
  activeOnDark: { backgroundColor: colors.white },
});

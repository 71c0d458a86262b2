import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface DotsProps {
  /** The pages of the carousel. Each gets a dot. */
  list: readonly unknown[];
  activeIndex: number;
  /** Uses colors for a dark background. */
  hasDarkBackground?: boolean;
  /** Called with the index of the pressed dot. If omitted, the dots can't be pressed. */
  onPress?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
}

/** Page indicator of a carousel, with one dot per page. */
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
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot has no ID, only a position
          key={index}
          hitSlop={TAP_SLOP}
          onPress={() => onPress(index)}
          accessibilityRole="button"
          accessibilityLabel={`第${index + 1}页`}
          style={dotStyles}
        />
      ) : (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot has no ID, only a position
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

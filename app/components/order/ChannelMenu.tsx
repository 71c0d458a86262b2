import { FadeIn } from 'app/components/kit/FadeIn';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { FilterOption } from 'app/domain/order/channels';
import { Pressable, StyleSheet } from 'react-native';

interface ChannelMenuProps {
  options: readonly FilterOption[];
  selected: number;
  onSelect: (option: FilterOption) => void;
  /** Called when the user presses outside of the menu. */
  onClose: () => void;
}

/** A menu for filtering a list, shown over the list. */
export function ChannelMenu({ options, selected, onSelect, onClose }: ChannelMenuProps) {
  return (
    <FadeIn style={styles.overlay}>
      <Pressable style={styles.mask} onPress={onClose} accessibilityLabel="关闭" />
      {options.map((option) => {
        const isSelected = option.value === selected;
        return (
          <TouchableOpacity
            key={option.value}
            style={styles.row}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(option)}
          >
            <Text style={[styles.text, isSelected && styles.selected]}>{option.text}</Text>
            {isSelected && <Svg type="liebiao_xuanzhong" width={16} height={16} />}
          </TouchableOpacity>
        );
      })}
    </FadeIn>
  );
}

const styles = createStyles({
  overlay: StyleSheet.absoluteFill,
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.maskPale },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: space.xl,
    backgroundColor: colors.white,
  },
  text: { ...font.body, flex: 1 },
  selected: { color: colors.accent },
});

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
  choices: readonly FilterOption[];
  chosen: number;
  onChoose: (choice: FilterOption) => void;
  /** Called when the user presses outside of the menu. */
  onClose: () => void;
}

/** A menu for filtering a list, shown over the list. */
export function ChannelMenu({ choices, chosen, onChoose, onClose }: ChannelMenuProps) {
  return (
    <FadeIn style={styles.overlay}>
      <Pressable style={styles.mask} onPress={onClose} accessibilityLabel="关闭" />
      {choices.map((choice) => {
        const isChosen = choice.value === chosen;
        return (
          <TouchableOpacity
            key={choice.value}
            style={styles.row}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(choice)}
          >
            <Text style={[styles.text, isChosen && styles.chosen]}>{choice.text}</Text>
            {isChosen && <Svg type="liebiao_xuanzhong" width={16} height={16} />}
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
  chosen: { color: colors.accent },
});

import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { Pressable, ScrollView, View } from 'react-native';
import type { ScrollTab } from './ScrollTabBar';

interface PopupMenuProps<Item extends ScrollTab> {
  /** Distance from the top of the window. If undefined, the menu is closed. */
  top: number | undefined;
  items: readonly Item[];
  onItemPress: (tab: Item, index: number) => void;
  /** Called when the user taps outside of the menu, or presses the back button. */
  maskPress: () => void;
}

/** A menu with all tabs, below the tab bar. */
export const PopupMenu = <Item extends ScrollTab>({
  top,
  items,
  onItemPress,
  maskPress,
}: PopupMenuProps<Item>) => (
  <RNModal visible={top !== undefined} onRequestClose={maskPress}>
    <Pressable style={styles.mask} onPress={maskPress} accessibilityLabel="关闭" />
    <View style={[styles.menu, { top }]}>
      <ScrollView contentContainerStyle={styles.chips}>
        {items.map((tab, index) => (
          <TouchableOpacity
            key={tab.key}
            style={styles.chip}
            hitSlop={space.xs}
            onPress={() => onItemPress(tab, index)}
          >
            <Text style={styles.text}>{tab.text}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  </RNModal>
);

const styles = createStyles({
  mask: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  menu: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: 50,
    maxHeight: 200,
    backgroundColor: colors.background,
    ...getBorderStyle(),
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm, padding: space.md },
  chip: {
    height: 36,
    maxWidth: '100%',
    paddingHorizontal: space.md,
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
    ...getBorderStyle(''),
  },
  text: { ...font.body, textAlign: 'center' },
});

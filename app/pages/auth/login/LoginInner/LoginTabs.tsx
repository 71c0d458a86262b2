import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

export interface LoginTab<Key extends string> {
  name: string;
  key: Key;
}

interface LoginTabsProps<Key extends string> {
  tabs: readonly LoginTab<Key>[];
  selectedKey: Key;
  onChange: (key: Key) => void;
}

/** Tabs for choosing a login method. */
export const LoginTabs = <Key extends string>({ tabs, selectedKey, onChange }: LoginTabsProps<Key>) => (
  <View style={styles.tabs} accessibilityRole="tablist">
    {tabs.map(({ name, key }, position) => (
      <View key={key} style={styles.tabs}>
        {position > 0 && <View style={styles.bar} />}
        <TouchableOpacity
          hitSlop={space.md}
          onPress={() => onChange(key)}
          accessibilityRole="tab"
          aria-selected={key === selectedKey}
        >
          <Text style={[styles.name, key === selectedKey && styles.selected]}>{name}</Text>
        </TouchableOpacity>
      </View>
    ))}
  </View>
);

const styles = createStyles({
  tabs: { flexDirection: 'row', alignItems: 'center' },
  bar: { width: 1, height: 12, marginHorizontal: space.md, backgroundColor: colors.inkOff },
  name: { ...font.title, color: colors.inkSoft },
  selected: { color: colors.ink },
});

import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface LevelTabsProps {
  /** Names of the selected regions, from the province down. */
  names: readonly string[];
  /** How many levels the user has to select. */
  level: number;
  /** The levels that the user can change, counted from 1. */
  changeLevels: readonly number[];
  current: number;
  onChange: (tab: number) => void;
}

/** A tab for each selected region, and one for the next level if the selection isn't complete. */
export function LevelTabs({ names, level, changeLevels, current, onChange }: LevelTabsProps) {
  const labels = names.length < level ? [...names, '请选择'] : names;
  return (
    <View style={styles.tabs} accessibilityRole="tablist">
      {labels.map((label, tab) => {
        const isOpen = tab === current;
        const isFixed = !changeLevels.includes(tab + 1);
        return (
          <TouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: a level has no ID, and never moves
            key={tab}
            style={[styles.tab, isOpen && styles.open]}
            disabled={isFixed}
            onPress={() => onChange(tab)}
            accessibilityRole="tab"
            aria-selected={isOpen}
          >
            <Text style={[styles.label, isFixed && styles.fixedLabel, isOpen && styles.openLabel]}>
              {label}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = createStyles({
  tabs: {
    flexDirection: 'row',
    paddingHorizontal: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  tab: {
    width: 84,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  open: { borderBottomColor: colors.accent },
  label: { fontWeight: '500', color: colors.ink },
  fixedLabel: { color: colors.inkOff },
  openLabel: { color: colors.accent },
});

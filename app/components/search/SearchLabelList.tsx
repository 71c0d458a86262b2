import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { SearchLabel } from 'app/domain/search';
import { View } from 'react-native';

interface SearchLabelListProps {
  title: string;
  list: readonly SearchLabel[];
  labelClick: (label: string) => unknown;
  /** Adds a button that calls `onDelete`. */
  isDeleteBtn?: boolean;
  onDelete?: () => unknown;
}

/** A list of keywords with a title. Tapping a keyword searches for it. */
export function SearchLabelList({ title, list, labelClick, isDeleteBtn, onDelete }: SearchLabelListProps) {
  if (list.length === 0) return null;
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {isDeleteBtn && (
          <TouchableOpacity onPress={onDelete} hitSlop={space.md} accessibilityLabel={`清除${title}`}>
            <Iconfont type="ic-delete" size={18} color={colors.inkFaint} />
          </TouchableOpacity>
        )}
      </View>
      <View style={styles.labels}>
        {list.map((entry) => {
          const { name, highLight = false } = typeof entry === 'string' ? { name: entry } : entry;
          return (
            <TouchableOpacity
              key={name}
              style={[styles.label, highLight && styles.highLight]}
              onPress={() => labelClick(name)}
            >
              <Text style={highLight && styles.highLightText}>{name}</Text>
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

const styles = createStyles({
  box: { gap: space.md, paddingHorizontal: space.md, paddingBottom: space.xl },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: '500' },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  label: {
    maxWidth: '100%',
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    borderRadius: theme.radius_xs,
    backgroundColor: colors.background,
  },
  highLight: { backgroundColor: colors.accentPale },
  highLightText: { color: colors.accent },
});

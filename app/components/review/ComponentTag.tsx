import { FoldView } from 'app/components/kit/FoldView';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import type { StyleProp, ViewStyle } from 'react-native';

const ROW_HEIGHT = 38;

/** A word that summarizes reviews, with an `id`, or a filter of the review list, with a `value`. */
export interface ReviewTag {
  id?: number;
  value?: string;
  name: string;
}

interface ComponentTagProps {
  tagList: readonly ReviewTag[];
  /** If omitted, the tags can't be pressed. */
  onSwitch?: (tag: ReviewTag) => void;
  isCurrent?: (tag: ReviewTag) => boolean;
  /** How many rows to show when collapsed. */
  layer?: number;
  wrapStyle?: StyleProp<ViewStyle>;
}

/** Tags for reviews. The user can expand them if they need more rows. */
export function ComponentTag({ tagList, onSwitch, isCurrent, layer = 1, wrapStyle }: ComponentTagProps) {
  if (tagList.length === 0) return null;
  return (
    <FoldView
      key={tagList.length}
      style={{ height: ROW_HEIGHT }}
      layer={layer}
      wrapStyle={wrapStyle}
      component={({ toggleVisible, visible }) => (
        <TouchableOpacity
          style={styles.toggle}
          hitSlop={12}
          onPress={toggleVisible}
          accessibilityLabel="更多标签"
          aria-expanded={visible}
        >
          <Iconfont type={visible ? 'ic-up' : 'ic-drop'} size={12} color={colors.inkFaint} />
        </TouchableOpacity>
      )}
    >
      {tagList.map((tag) => {
        const current = isCurrent?.(tag);
        return (
          <TouchableOpacity
            key={tag.id ?? tag.value}
            style={[styles.tag, current && styles.current]}
            hitSlop={5}
            disabled={!onSwitch}
            onPress={() => onSwitch?.(tag)}
          >
            <Text style={[font.small, current && styles.currentText]}>{tag.name}</Text>
          </TouchableOpacity>
        );
      })}
    </FoldView>
  );
}

const styles = createStyles({
  tag: {
    // Without `alignSelf`, Android ignores the top margin of the first tag in a row.
    alignSelf: 'center',
    height: 28,
    justifyContent: 'center',
    marginTop: 5,
    marginRight: 8,
    marginBottom: 5,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: colors.accentPale,
  },
  current: { backgroundColor: colors.accent },
  currentText: { color: colors.white },
  toggle: { alignItems: 'center', paddingBottom: 6 },
});

import { ComponentTag } from 'app/components/review/ComponentTag';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';

interface ReviewTagPickerProps {
  selected: readonly number[];
  onChange: (selected: number[]) => void;
}

/** Lets the user select tags for the item, such as "安静". Shows how often others have used each tag. */
export function ReviewTagPicker({ selected, onChange }: ReviewTagPickerProps) {
  const tags = useAppState(({ order }) => order.commentsTagsList);
  const toggle = (id: number) =>
    onChange(selected.includes(id) ? selected.filter((one) => one !== id) : [...selected, id]);
  return (
    <ComponentTag
      tagList={tags.map(({ id, name, count }) => ({ id, name: `${name}(${count})` }))}
      isCurrent={({ id = 0 }) => selected.includes(id)}
      onSwitch={({ id = 0 }) => toggle(id)}
      layer={ALL_ROWS}
      wrapStyle={styles.tags}
    />
  );
}

const ALL_ROWS = 10;

const styles = createStyles({
  tags: { paddingHorizontal: space.md, paddingTop: space.xs, backgroundColor: colors.white },
});

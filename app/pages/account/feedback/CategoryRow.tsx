import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { Arrow } from 'app/components/kit/Arrow';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { Popup } from 'app/components/sheet/Popup';
import { SelectPopup } from 'app/components/sheet/SelectPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';

interface CategoryRowProps {
  categories: readonly string[];
  /** The selected category; undefined until the categories have loaded. */
  category?: string;
  onChange: (category: string) => void;
}

const toOption = (category = '') => ({ label: category, value: category });

/** Form row for selecting the feedback category. */
export function CategoryRow({ categories, category, onChange }: CategoryRowProps) {
  const openPicker = () => {
    if (categories.length === 0) return Toast.info('正在获取类型,请稍候...');
    return Popup.show(
      <SelectPopup
        title="请选择类型"
        list={categories.map(toOption)}
        selectedItem={toOption(category)}
        onChange={({ value }) => onChange(value)}
      />,
    );
  };
  return (
    <TouchableOpacity onPress={openPicker}>
      <LabeledFormRow name="反馈类型" pre="" leftClass={styles.label}>
        <Text style={[styles.value, !category && styles.placeholder]}>{category ?? '请选择反馈类型'}</Text>
        <Arrow />
      </LabeledFormRow>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  label: { minWidth: 74 },
  value: { ...font.body, flex: 1, marginRight: space.xs, textAlign: 'right' },
  placeholder: { color: colors.inkFaint },
});

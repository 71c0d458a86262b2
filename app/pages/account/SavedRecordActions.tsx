import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

interface SavedRecordActionsProps {
  isChecked: boolean;
  /** Text next to the checkbox. If omitted, the checkbox has no text and selects the record. */
  checkboxLabel?: string;
  onCheck?: () => unknown;
  onEdit?: () => unknown;
  onDelete?: () => unknown;
}

/** The checkbox and the buttons below a saved address or invoice title. */
export const SavedRecordActions = ({
  isChecked,
  checkboxLabel,
  onCheck,
  onEdit,
  onDelete,
}: SavedRecordActionsProps) => (
  <View style={styles.operations}>
    <TouchableOpacity
      style={[styles.operation, styles.tick]}
      disabled={!onCheck}
      onPress={onCheck}
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={checkboxLabel ?? '选择'}
    >
      <Svg type={isChecked ? 'xuanzeYixuan' : 'xuanzeWeixuan'} width={18} height={18} />
      {checkboxLabel !== undefined && <Text style={font.note}>{checkboxLabel}</Text>}
    </TouchableOpacity>
    {onEdit && (
      <TouchableOpacity style={styles.operation} onPress={onEdit}>
        <Svg type="icEdit" width={16} height={16} />
        <Text style={font.note}>编辑</Text>
      </TouchableOpacity>
    )}
    {onEdit && onDelete && <View style={styles.divider} />}
    {onDelete && (
      <TouchableOpacity style={styles.operation} onPress={onDelete}>
        <Svg type="icDelete" width={16} height={16} />
        <Text style={font.note}>删除</Text>
      </TouchableOpacity>
    )}
  </View>
);

const styles = createStyles({
  operations: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  operation: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 44 },
  tick: { marginRight: 'auto' },
  divider: { width: 1, height: 12, marginHorizontal: space.md, backgroundColor: colors.line },
});

import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../Text';
import { TouchableOpacity } from '../TouchableOpacity';

interface PickerSheetProps {
  title?: string;
  onCancel: () => void;
  onConfirm: () => void;
  /** One or more `Wheel`s. */
  children: ReactNode;
}

/** Bottom sheet with wheels and the buttons to cancel and confirm. */
export function PickerSheet({ title, onCancel, onConfirm, children }: PickerSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      <View style={styles.header}>
        <TouchableOpacity style={styles.action} onPress={onCancel}>
          <Text style={styles.cancel}>取消</Text>
        </TouchableOpacity>
        <Text style={styles.title}>{title}</Text>
        <TouchableOpacity style={styles.action} onPress={onConfirm}>
          <Text style={styles.confirm}>确定</Text>
        </TouchableOpacity>
      </View>
      <View style={styles.wheels}>{children}</View>
    </View>
  );
}

const styles = createStyles({
  sheet: {
    backgroundColor: colors.white,
    borderTopLeftRadius: theme.radius_lg,
    borderTopRightRadius: theme.radius_lg,
  },
  header: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  action: { height: 48, justifyContent: 'center', paddingHorizontal: space.lg },
  cancel: { fontSize: 16, color: colors.inkSoft },
  confirm: { ...font.title, color: colors.accent },
  title: { ...font.title, flex: 1, textAlign: 'center' },
  wheels: { flexDirection: 'row', paddingHorizontal: space.lg },
});

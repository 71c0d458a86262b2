import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface InfoRowProps {
  label: string;
  children: ReactNode;
  onPress: () => unknown;
}

/** One thing to know about an item; a tap tells more or changes it. */
export const InfoRow = ({ label, children, onPress }: InfoRowProps) => (
  <TouchableOpacity style={styles.row} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.content}>{children}</View>
    <Iconfont type="ic-skip-right" size={14} color={theme.color_text_placeholder} />
  </TouchableOpacity>
);

const styles = createStyles({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: theme.white,
  },
  label: { width: 40, fontSize: 12, color: theme.color_text_secondary },
  content: { flex: 1, gap: space.xs },
});

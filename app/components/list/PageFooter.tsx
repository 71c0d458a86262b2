import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useFailureInSight } from 'app/core/failuresInSight';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

interface WaitingRowProps {
  spinnerColor?: string;
  waitingSpinnerSize?: 'small' | 'large';
  waitingSpinnerText?: string;
}

/** The next page is on its way. */
export const WaitingRow = ({
  spinnerColor = colors.inkSoft,
  waitingSpinnerSize = 'small',
  waitingSpinnerText = '加载中...',
}: WaitingRowProps) => (
  <View style={styles.row}>
    <ActivityIndicator size={waitingSpinnerSize} color={spinnerColor} />
    <Text style={font.aside}>{waitingSpinnerText}</Text>
  </View>
);

/** A page has failed; a tap asks for it again. */
export function FailedRow({ onRetry }: { onRetry: () => void }) {
  useFailureInSight();
  useAutoRetry(onRetry);
  return (
    <TouchableOpacity style={styles.row} onPress={onRetry}>
      <Text style={font.aside}>{NETWORK_TEXT}</Text>
      <Text style={font.link}>重新加载</Text>
    </TouchableOpacity>
  );
}

/** Every row is loaded. */
export const EndLine = ({ children = '没有更多啦' }: { children?: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <Text style={font.note}>{children}</Text>
    <View style={styles.line} />
  </View>
);

const styles = createStyles({
  row: { height: 55, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.sm },
  line: { flex: 1, height: 1, marginHorizontal: 30, backgroundColor: colors.outline },
});

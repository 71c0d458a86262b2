import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useVisibleError } from 'app/core/visibleErrors';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

interface LoadingRowProps {
  spinnerColor?: string;
  waitingSpinnerSize?: 'small' | 'large';
  waitingSpinnerText?: string;
}

/** Shown below the rows while the next page is loading. */
export const LoadingRow = ({
  spinnerColor = colors.inkSoft,
  waitingSpinnerSize = 'small',
  waitingSpinnerText = '加载中...',
}: LoadingRowProps) => (
  <View style={styles.row}>
    <ActivityIndicator size={waitingSpinnerSize} color={spinnerColor} />
    <Text style={font.aside}>{waitingSpinnerText}</Text>
  </View>
);

/** Shown below the rows if the next page failed to load. Tapping it loads the page again. */
export function LoadErrorRow({ onRetry }: { onRetry: () => void }) {
  useVisibleError();
  useAutoRetry(onRetry);
  return (
    <TouchableOpacity style={styles.row} onPress={onRetry}>
      <Text style={font.aside}>{NETWORK_ERROR_MESSAGE}</Text>
      <Text style={font.link}>重新加载</Text>
    </TouchableOpacity>
  );
}

/** The default end of a paged list, shown if it has several pages. */
export const EndOfList = ({ children = '没有更多啦' }: { children?: ReactNode }) => (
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

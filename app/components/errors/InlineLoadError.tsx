import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useVisibleError } from 'app/core/visibleErrors';
import type { StyleProp, TextStyle } from 'react-native';

/**
 * Replaces a line of text that failed to load. It is loaded again when the user taps it or returns to the screen, and
 * when the network is back.
 */
export function InlineLoadError({
  onRetry,
  style,
}: {
  onRetry: () => unknown;
  style?: StyleProp<TextStyle>;
}) {
  useVisibleError();
  useAutoRetry(onRetry);
  return (
    <TouchableOpacity hitSlop={space.md} onPress={onRetry}>
      <Text style={[font.link, style]}>加载失败，点击重试</Text>
    </TouchableOpacity>
  );
}

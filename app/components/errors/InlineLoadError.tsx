import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useVisibleError } from 'app/core/visibleErrors';
import type { StyleProp, TextStyle } from 'react-native';

/** Stands where one line of a page couldn't be loaded. */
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

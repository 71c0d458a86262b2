import { isWeb } from 'app/core/edition';
import { type PressableProps, View } from 'react-native';

/** Enlarges the tap area of a button on the web, where `hitSlop` has no effect. Render the result inside the button. */
export function renderWebHitSlop(slop: PressableProps['hitSlop']) {
  if (!isWeb || !slop) return null;
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />;
}

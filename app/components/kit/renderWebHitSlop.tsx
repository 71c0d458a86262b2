import { isWeb } from 'app/core/edition';
import { type PressableProps, View } from 'react-native';

/** Stands in a button and makes its tap area as much larger in a page as `hitSlop` does on a phone. */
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

import iconfont from 'app/images/iconfont.ttf';
import { useFonts } from 'expo-font';

/** True once icons can be drawn, or their font failed to load: before it they would show as empty boxes. */
export function useIconFont(): boolean {
  const [loaded, failure] = useFonts({ iconfont });
  return loaded || failure !== null;
}

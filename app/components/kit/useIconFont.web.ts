import iconfont from 'app/images/iconfont.ttf';
import { loadAsync } from 'expo-font';
import { useEffect } from 'react';

/** A browser leaves the place of an icon empty until its font is there: nothing waits for it. */
export function useIconFont(): boolean {
  useEffect(() => void loadAsync({ iconfont }), []);
  return true;
}

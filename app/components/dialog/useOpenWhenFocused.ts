import { Toast } from 'app/components/overlay/Toast';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';

const TOAST_SECONDS = 4;

/**
 * For news that an answer brings: `tell('修改成功', () => alert(...))` opens its dialog only while the screen around is in
 * sight. Whoever has moved on reads the text in passing.
 */
export function useOpenWhenFocused() {
  const getIsFocused = useGetIsFocused();
  return (text: string, open: () => unknown): void => {
    if (getIsFocused()) open();
    else Toast.info(text, TOAST_SECONDS);
  };
}

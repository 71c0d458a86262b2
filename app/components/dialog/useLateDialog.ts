import { Toast } from 'app/components/kit/Toast';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';

const TOLD_SECONDS = 4;

/**
 * For news that an answer brings: `tell('修改成功', () => alert(...))` opens its dialog only while the screen around is in
 * sight. Whoever has moved on reads the text in passing.
 */
export function useLateDialog() {
  const isInSight = useGetIsFocused();
  return (text: string, open: () => unknown): void => {
    if (isInSight()) open();
    else Toast.info(text, TOLD_SECONDS);
  };
}

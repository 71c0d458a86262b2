import { Toast } from 'app/components/overlay/Toast';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';

const TOAST_SECONDS = 4;

/**
 * Returns a function that shows the result of a request: `showDialogOrToast('修改成功', () => alert(...))`. If the user has
 * left the screen in the meantime, they see a toast with the text instead of the dialog.
 */
export function useOpenWhenFocused() {
  const getIsFocused = useGetIsFocused();
  return (text: string, open: () => unknown): void => {
    if (getIsFocused()) open();
    else Toast.info(text, TOAST_SECONDS);
  };
}

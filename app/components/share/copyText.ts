import { Toast } from 'app/components/overlay/Toast';
import { setStringAsync } from 'expo-clipboard';

/**
 * Copies a text to the clipboard, and shows `successMessage` if there is one. If copying fails, the user always sees a
 * message.
 */
export async function copyText(text: string, successMessage?: string) {
  const isCopied = await setStringAsync(text).catch(() => false);
  const result = isCopied ? successMessage : '复制失败';
  if (result) Toast.info(result);
}

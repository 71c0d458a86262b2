import { Toast } from 'app/components/overlay/Toast';
import { setStringAsync } from 'expo-clipboard';

/** Puts a text where other apps can paste it, and says so with `told`; a failure is told anyway. */
export async function copyText(text: string, successMessage?: string) {
  const isCopied = await setStringAsync(text).catch(() => false);
  const result = isCopied ? successMessage : '复制失败';
  if (result) Toast.info(result);
}

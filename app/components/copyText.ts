import { Toast } from 'app/components/kit/Toast';
import { setStringAsync } from 'expo-clipboard';

/** Puts a text where other apps can paste it, and says so with `told`; a failure is told anyway. */
export async function copyText(text: string, told?: string) {
  const isCopied = await setStringAsync(text).catch(() => false);
  const result = isCopied ? told : '复制失败';
  if (result) Toast.info(result);
}

import { Toast } from 'app/components/kit/Toast';
import { setStringAsync } from 'expo-clipboard';

/** Puts a text where other apps can paste it, and says so with `told`. */
export async function copyText(text: string, told: string) {
  const isCopied = await setStringAsync(text).catch(() => false);
  Toast.info(isCopied ? told : '复制失败');
}

import { popupSheet } from 'app/components/sheet/popupSheet';
import { isWechat } from 'app/core/edition';
import { resolveAddress } from 'app/core/http/mallHost';
import { WechatMask } from './WechatMask';

const isPackage = ({ pathname }: URL) => /\.(apk|zip)$/i.test(pathname);

/** Opens an address in this window. WeChat's browser loads no packages: there it says who does. */
export function openHere(address: string): boolean {
  const target = resolveAddress(address);
  if (!target || target.protocol === 'javascript:') return false;
  if (isWechat && isPackage(target)) {
    const close = popupSheet.show(<WechatMask onPress={() => close()} />, { center: true });
  } else window.location.assign(target);
  return true;
}

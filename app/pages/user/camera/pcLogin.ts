import { isMallAddress, resolveAddress } from 'app/core/http/mallHost';

const SCAN_PATH = '/api/quorvel/user/qr/scan';

/** A code that the mall's own login page shows on a computer; its address would carry the person's login there. */
export const isPcLogin = (text: string) =>
  isMallAddress(text) && resolveAddress(text)?.pathname.startsWith(SCAN_PATH) === true;

/**
 * The edition of the app, which is set at build time. It doesn't depend on where the app runs: in a browser, the build
 * of the Android edition behaves like the Android app.
 */
const edition: string = process.env.EXPO_PUBLIC_EDITION ?? 'android';

export const isAndroid = edition === 'android';
export const isIOS = edition === 'ios';
export const isWeb = edition === 'web';

const browser = isWeb && typeof navigator !== 'undefined' ? navigator : { userAgent: '', vendor: '' };
const { userAgent, vendor } = browser;
const matchesUserAgent = (pattern: RegExp) => isWeb && pattern.test(userAgent);

export const isAndroidWeb = matchesUserAgent(/android/i) || matchesUserAgent(/Adr/);
export const isWechat = matchesUserAgent(/MicroMessenger/i);
export const isEnterpriseApp = matchesUserAgent(/Plen/);
export const notBrantokeWeb = isWeb && !isWechat && !matchesUserAgent(/brantoke/i);
export const isSafari =
  (isWeb && /Apple/.test(vendor) && !matchesUserAgent(/CriOS/)) ||
  matchesUserAgent(/^((?!chrome|android).)*safari/i);
export const isIOS10Web = matchesUserAgent(/cpu iphone os 10(.*?) like mac os/i);
/** Whether the app runs on an iPhone or iPad, which need different URLs to open other apps. */
export const isOnIPhone = isIOS || matchesUserAgent(/iPhone|iPad/);
export const isFirefox = matchesUserAgent(/Firefox/);

/** Features that the web edition lacks. */
export const canScanCodes = !isWeb;
export const canCopyNumbers = !isWeb;
export const canPlayItemVideos = !isWeb;
export const canSwipeCartLines = !isWeb;
export const hasShakeSensor = !isWeb;

/** WeChat's browser can't save files. */
export const canSaveFiles = !isWechat;

const channels: Record<string, number> = { ios: 3, android: 4, web: 5 };

/** The code that the server uses for this edition. */
export const channel = channels[edition] ?? 2;

/** For flash sales, the web edition has a different code. */
export const flashSaleChannel = isWeb && !isWechat ? 2 : channel;

/**
 * Which edition of the app this build is. It is a build setting and not the host that draws the screen: the browser
 * build of the Android edition runs as the Android app.
 */
const edition: string = process.env.EXPO_PUBLIC_EDITION ?? 'android';

export const isAndroid = edition === 'android';
export const isIOS = edition === 'ios';
export const isWeb = edition === 'web';

const browser = isWeb && typeof navigator !== 'undefined' ? navigator : { userAgent: '', vendor: '' };
const { userAgent, vendor } = browser;
const inWeb = (pattern: RegExp) => isWeb && pattern.test(userAgent);

export const isAndroidWeb = inWeb(/android/i) || inWeb(/Adr/);
export const isWechat = inWeb(/MicroMessenger/i);
export const isEnterpriseApp = inWeb(/Plen/);
export const notBrantokeWeb = isWeb && !isWechat && !inWeb(/brantoke/i);
export const isSafari =
  (isWeb && /Apple/.test(vendor) && !inWeb(/CriOS/)) || inWeb(/^((?!chrome|android).)*safari/i);
export const isIOS10Web = inWeb(/cpu iphone os 10(.*?) like mac os/i);
/** Apps of an iPhone are opened by addresses of their own. */
export const isOnIPhone = isIOS || inWeb(/iPhone|iPad/);
export const isFirefox = inWeb(/Firefox/);

/** What a page in a browser leaves to the app. */
export const canScanCodes = !isWeb;
export const copiesNumbers = !isWeb;
export const canPlayItemVideos = !isWeb;
export const swipesCartLines = !isWeb;
export const hasShakeSensor = !isWeb;

/** WeChat's browser saves nothing. */
export const canSaveFiles = !isWechat;

const channels: Record<string, number> = { ios: 3, android: 4, web: 5 };

/** How the server knows the edition. */
export const channel = channels[edition] ?? 2;

/** Flash sales know the web edition as two. */
export const saleChannel = isWeb && !isWechat ? 2 : channel;

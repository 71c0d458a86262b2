import { isAndroid } from './edition';

/** The maker's domain; the mall answers under "m." and "www." too. */
const MAKER_DOMAIN = 'yaocen.example';

/** The build's own mall: the local build leaves it empty in a browser, where app and mall share one origin. */
const localMall = process.env.EXPO_PUBLIC_MALL;

export const settings = {
  /** Base URL of the mall's server by environment. */
  domain: {
    local: 'http://127.0.0.1:4010',
    development: `http://m.dev.${MAKER_DOMAIN}`,
    test: `https://m.test.${MAKER_DOMAIN}`,
    prepub: `https://m.prepub.${MAKER_DOMAIN}`,
    production: localMall ?? `https://m.${MAKER_DOMAIN}`,
  },
  cookieDomain: MAKER_DOMAIN,
  /** The host of the addresses that pictures carry, and the origin that serves them to this build. */
  imageHost: `img.${MAKER_DOMAIN}`,
  imageOrigin: localMall === undefined ? `https://img.${MAKER_DOMAIN}` : `${localMall}/img`,
  defaultShareImage: `//img.${MAKER_DOMAIN}/share/default.svg`,
  /** Of people without a picture of their own, on posters. */
  defaultAvatar: `//img.${MAKER_DOMAIN}/poster/default_avatar.png`,
  /** Leads senior promoters to their chat group. */
  promotersGroupCode: `//img.${MAKER_DOMAIN}/code/promoters.svg`,
  /** The maker's own mail addresses end in it. */
  staffMailDomain: `@${MAKER_DOMAIN}`,
  /** Where the photos of speciality stores lay once. */
  formerPhotoHosts: [`cis.${MAKER_DOMAIN}`, `cis-proxy.dev.${MAKER_DOMAIN}`],
  /** The pictures that maps are made of, 256 wide, in the usual numbering. */
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? `//img.${MAKER_DOMAIN}/map/{z}/{x}/{y}.svg`,
  /**
   * Tells a browser what the places around a position are called, as Nominatim's `reverse` does. Without one the web
   * edition asks nobody for the position.
   */
  placeNames: process.env.EXPO_PUBLIC_PLACE_NAMES ?? '',
  /** How Tencent's map app knows who sends somebody to it. */
  tencentMapKey: process.env.EXPO_PUBLIC_TENCENT_MAP_KEY ?? '',
  /** By the banks' numbers; `other` stands for all that have none. */
  bankIcons: {
    102: `//img.${MAKER_DOMAIN}/bank/102.svg`,
    103: `//img.${MAKER_DOMAIN}/bank/103.svg`,
    104: `//img.${MAKER_DOMAIN}/bank/104.svg`,
    105: `//img.${MAKER_DOMAIN}/bank/105.svg`,
    301: `//img.${MAKER_DOMAIN}/bank/301.svg`,
    other: `//img.${MAKER_DOMAIN}/bank/other.svg`,
  },
  /** The maker's mini program in WeChat. */
  miniProgramId: process.env.EXPO_PUBLIC_MINI_PROGRAM_ID ?? '',
  /** Where WeChat asks who pays on a page: the whole address, with places for `{redirect_uri}` and `{state}`. */
  wechatAuthorization:
    process.env.EXPO_PUBLIC_WECHAT_AUTHORIZATION ??
    (localMall === undefined
      ? ''
      : `${localMall}/_mall/gateway/wechat?redirect_uri={redirect_uri}&state={state}#wechat_redirect`),
  /** Offers the app to visitors of the web edition. */
  downloadPage: '/special_activity_page/tuiguang.html?igOpenApp=1',
  serviceHotline: '4006999999',
  /** Where invoices for value added tax are sent back to, unless the mall names another place. */
  invoiceReturn: {
    receiverName: '曜岑电商',
    receiverMobile: '0532-88000000',
    receiverAddress: '山东省青岛市崂山区曜岑路 1 号',
  },
  /** How the update service knows a device. */
  updateDevicePrefix: process.env.EXPO_PUBLIC_UPDATE_DEVICE_PREFIX ?? '',
  updateDeviceFallback: process.env.EXPO_PUBLIC_UPDATE_DEVICE_FALLBACK ?? '',
  /** True in the build that runs against the mall on this machine: it has the test choices and the gallery. */
  isLocalBuild: localMall !== undefined,
  defaultRegionId: 370202,
  /** Where the local build is: it asks no device. */
  localPosition:
    localMall === undefined
      ? undefined
      : { latitude: 36.0611, longitude: 120.3821, adcode: '370202', city: '青岛市' },
} as const;

export const platformName = isAndroid ? 'android' : 'web';

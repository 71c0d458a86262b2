import { isAndroid } from './edition';

/** The company's domain. The server is at `m.` and `www.`. */
const COMPANY_DOMAIN = 'yaocen.example';

/**
 * Base URL of the local backend. Undefined in release builds, and empty in the local browser build, which the backend
 * serves itself.
 */
const localBackendUrl = process.env.EXPO_PUBLIC_BACKEND_URL;

export const settings = {
  /** Base URL of the server, by environment. */
  domain: {
    local: 'http://127.0.0.1:4010',
    development: `http://m.dev.${COMPANY_DOMAIN}`,
    test: `https://m.test.${COMPANY_DOMAIN}`,
    prepub: `https://m.prepub.${COMPANY_DOMAIN}`,
    production: localBackendUrl ?? `https://m.${COMPANY_DOMAIN}`,
  },
  cookieDomain: COMPANY_DOMAIN,
  /** The host of our own images in URLs from the server. */
  imageHost: `img.${COMPANY_DOMAIN}`,
  /** The origin from which this build loads our own images. */
  imageOrigin: localBackendUrl === undefined ? `https://img.${COMPANY_DOMAIN}` : `${localBackendUrl}/img`,
  defaultShareImage: `//img.${COMPANY_DOMAIN}/share/default.svg`,
  /** Avatar on posters for users who have none. */
  defaultAvatar: `//img.${COMPANY_DOMAIN}/poster/default_avatar.png`,
  /** QR code with which senior promoters join their chat group. */
  promotersGroupCode: `//img.${COMPANY_DOMAIN}/code/promoters.svg`,
  /** Ending of the company's own email addresses. */
  staffMailDomain: `@${COMPANY_DOMAIN}`,
  /** Hosts of old photo URLs of speciality stores. The photos are now on the server, under `/cis`. */
  formerPhotoHosts: [`cis.${COMPANY_DOMAIN}`, `cis-proxy.dev.${COMPANY_DOMAIN}`],
  /** URL of the map tiles, which are 256 px wide and numbered as in OpenStreetMap. */
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? `//img.${COMPANY_DOMAIN}/map/{z}/{x}/{y}.svg`,
  /**
   * Geocoding service for browsers, compatible with Nominatim's `reverse`. If it is empty, the web edition doesn't ask
   * for the user's position.
   */
  placeNames: process.env.EXPO_PUBLIC_PLACE_NAMES ?? '',
  /** Identifies this app to Tencent's map app. */
  tencentMapKey: process.env.EXPO_PUBLIC_TENCENT_MAP_KEY ?? '',
  /** Icons by bank number. `other` is the fallback. */
  bankIcons: {
    102: `//img.${COMPANY_DOMAIN}/bank/102.svg`,
    103: `//img.${COMPANY_DOMAIN}/bank/103.svg`,
    104: `//img.${COMPANY_DOMAIN}/bank/104.svg`,
    105: `//img.${COMPANY_DOMAIN}/bank/105.svg`,
    301: `//img.${COMPANY_DOMAIN}/bank/301.svg`,
    other: `//img.${COMPANY_DOMAIN}/bank/other.svg`,
  },
  /** The company's mini program in WeChat. */
  miniProgramId: process.env.EXPO_PUBLIC_MINI_PROGRAM_ID ?? '',
  /** WeChat's page that identifies the payer: a complete URL with the placeholders `{redirect_uri}` and `{state}`. */
  wechatAuthorization:
    process.env.EXPO_PUBLIC_WECHAT_AUTHORIZATION ??
    (localBackendUrl === undefined
      ? ''
      : `${localBackendUrl}/_backend/gateway/wechat?redirect_uri={redirect_uri}&state={state}#wechat_redirect`),
  /** Page where visitors of the web edition can get the app. */
  downloadPage: '/special_activity_page/tuiguang.html?igOpenApp=1',
  serviceHotline: '4006999999',
  /** Postal address for returned VAT invoices, unless the server sends another one. */
  invoiceReturn: {
    receiverName: '曜岑电商',
    receiverMobile: '0532-88000000',
    receiverAddress: '山东省青岛市崂山区曜岑路 1 号',
  },
  /** The update service identifies a device by this prefix and the device's ID. */
  updateDevicePrefix: process.env.EXPO_PUBLIC_UPDATE_DEVICE_PREFIX ?? '',
  /** The ID that the update service gets for devices without one. */
  updateDeviceFallback: process.env.EXPO_PUBLIC_UPDATE_DEVICE_FALLBACK ?? '',
  /** True in builds that use the local backend. They include the test options and the component gallery. */
  isLocalBuild: localBackendUrl !== undefined,
  defaultRegionId: 370202,
  /** Fixed position for local builds, so that they don't ask the device. */
  localPosition:
    localBackendUrl === undefined
      ? undefined
      : { latitude: 36.0611, longitude: 120.3821, adcode: '370202', city: '青岛市' },
} as const;

export const platformName = isAndroid ? 'android' : 'web';

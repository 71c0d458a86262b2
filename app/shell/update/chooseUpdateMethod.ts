/**
 * `install` asks the user, then downloads and installs the APK. `background` downloads it silently, to offer it at the
 * next check. `downloadPage` opens the website's download page, and `browser` downloads the APK in the browser.
 */
export type UpdateMethod = 'install' | 'background' | 'downloadPage' | 'browser';

interface UpdateOffer {
  /** How often this version has been offered, including now. */
  offerCount: number;
  /** The user has tapped "check for updates". */
  isManual: boolean;
  isDownloaded: boolean;
  isOnWifi: boolean;
}

/** After this many offers, stop installing in the app, because that may not work on this device. */
const MAX_INSTALL_OFFERS = 6;
/** After this many offers, stop opening the download page, and download the APK in the browser. */
const MAX_DOWNLOAD_PAGE_OFFERS = 10;

export function chooseUpdateMethod({
  offerCount,
  isManual,
  isDownloaded,
  isOnWifi,
}: UpdateOffer): UpdateMethod {
  if (offerCount > MAX_INSTALL_OFFERS)
    return isManual || offerCount > MAX_DOWNLOAD_PAGE_OFFERS ? 'browser' : 'downloadPage';
  return isDownloaded || isManual || !isOnWifi ? 'install' : 'background';
}

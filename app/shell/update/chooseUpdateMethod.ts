/**
 * How a new version reaches the user: its package is offered for installation, loaded quietly until the next check, or
 * fetched in the browser, from the mall's download page or as the package itself.
 */
export type UpdateMethod = 'install' | 'background' | 'downloadPage' | 'browser';

interface UpdateOffer {
  /** How often this version has been offered, this time included. */
  offerCount: number;
  /** The user asked for the check. */
  isManual: boolean;
  isDownloaded: boolean;
  isOnWifi: boolean;
}

/** Whoever turned the installation down this often gets on better with the browser. */
const MAX_INSTALL_OFFERS = 6;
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

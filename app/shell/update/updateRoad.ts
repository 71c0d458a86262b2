/**
 * How a new version reaches the user: its package is offered for installation, loaded quietly until the next check, or
 * fetched in the browser, from the mall's download page or as the package itself.
 */
export type UpdateRoad = 'install' | 'loadQuietly' | 'downloadPage' | 'browser';

interface Offer {
  /** How often this version has been offered, this time included. */
  times: number;
  /** The user asked for the check. */
  manual: boolean;
  isLoaded: boolean;
  isOnWifi: boolean;
}

/** Whoever turned the installation down this often gets on better with the browser. */
const INSTALLATIONS_OFFERED = 6;
const PAGES_OFFERED = 10;

export function updateRoad({ times, manual, isLoaded, isOnWifi }: Offer): UpdateRoad {
  if (times > INSTALLATIONS_OFFERED) return manual || times > PAGES_OFFERED ? 'browser' : 'downloadPage';
  return isLoaded || manual || !isOnWifi ? 'install' : 'loadQuietly';
}

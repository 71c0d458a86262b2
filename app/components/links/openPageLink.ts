import type { Navigation } from 'app/core/navigation/navigation';
import { reportFailure } from 'app/core/store/failures';
import { runAsTap } from 'app/core/tap';
import { jumpToLink } from './jumpToLink';
import { openUrl } from './openUrl';

async function openTappedLink(href: unknown, navigation: Navigation) {
  const link = typeof href === 'string' ? href.trim() : '';
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(link)?.[1].toLowerCase();
  if (scheme === 'tel') await openUrl(link);
  else if (!scheme || scheme === 'http' || scheme === 'https') await jumpToLink(link, navigation);
}

/**
 * Opens a link that the user has tapped on a web page: a website, a phone number or a screen of the app. Ignores all
 * other schemes. Don't wait for the promise: errors are reported here.
 */
export const openPageLink = (href: unknown, navigation: Navigation): Promise<void> =>
  runAsTap(() => openTappedLink(href, navigation)).catch(reportFailure);

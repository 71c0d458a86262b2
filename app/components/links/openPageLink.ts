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
 * Opens the tapped link of a web page: the web, a telephone number or a screen of the app, and nothing else. Nobody waits
 * for it: it tells itself what went wrong.
 */
export const openPageLink = (href: unknown, navigation: Navigation): Promise<void> =>
  runAsTap(() => openTappedLink(href, navigation)).catch(reportFailure);

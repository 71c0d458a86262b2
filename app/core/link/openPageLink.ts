import { openAddress } from 'app/core/device/openAddress';
import type { Navigation } from 'app/core/navigation/navigation';
import { asTap } from 'app/core/tap';
import { jumpToLink } from './jumpToLink';

/** Opens a tapped link of a web page: the web, a telephone number or a screen of the app, and nothing else. */
export async function openPageLink(href: unknown, navigation: Navigation): Promise<void> {
  const link = typeof href === 'string' ? href.trim() : '';
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(link)?.[1].toLowerCase();
  if (scheme === 'tel') await openAddress(link);
  else if (!scheme || scheme === 'http' || scheme === 'https')
    await asTap(() => jumpToLink(link, navigation));
}

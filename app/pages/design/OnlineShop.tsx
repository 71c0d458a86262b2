import { Screen } from 'app/components/Screen';
import { SiteFrame } from 'app/components/webPage/SiteFrame';
import { getNetworkDomain } from 'app/core/http/mallHost';
import type { ScreenProps } from 'app/core/navigation/page';
import { parseJson } from 'app/core/parse';
import { openPageLink } from 'app/shell/link/openPageLink';

/** The online shop of the mall's website. */
export default function OnlineShop({ navigation }: ScreenProps) {
  const follow = (text: unknown) => {
    const { opts } = parseJson<{ opts?: { url?: string } }>(String(text), {});
    if (opts?.url) void openPageLink(opts.url, navigation);
  };
  return (
    <Screen isWhite headerTitle="Quorvel">
      <SiteFrame address={`${getNetworkDomain()}/online-shop?msid=&t=0`} onText={follow} />
    </Screen>
  );
}

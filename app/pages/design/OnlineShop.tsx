import { openPageLink } from 'app/components/links/openPageLink';
import { Screen } from 'app/components/Screen';
import { SiteFrame } from 'app/components/webPage/SiteFrame';
import { getCookie } from 'app/core/device/cookies';
import { getNetworkDomain } from 'app/core/http/mallHost';
import type { ScreenProps } from 'app/core/navigation/page';
import { parseJson } from 'app/core/parse';
import { useAnswer } from 'app/core/useAnswer';

const askSession = () => getCookie('msid');

/** The online shop of the mall's website. */
export default function OnlineShop({ navigation }: ScreenProps) {
  const { answer: session } = useAnswer(askSession);
  const follow = (text: unknown) => {
    const { opts } = parseJson<{ opts?: { url?: string } }>(String(text), {});
    if (opts?.url) void openPageLink(opts.url, navigation);
  };
  return (
    <Screen isWhite headerTitle="Quorvel">
      {session !== undefined && (
        <SiteFrame address={`${getNetworkDomain()}/online-shop?msid=${session}&t=0`} onText={follow} />
      )}
    </Screen>
  );
}

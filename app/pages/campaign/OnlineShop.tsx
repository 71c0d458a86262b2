import { openPageLink } from 'app/components/links/openPageLink';
import { Screen } from 'app/components/screen/Screen';
import { OwnWebsite } from 'app/components/webPage/OwnWebsite';
import { getCookie } from 'app/core/device/cookies';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import { useRequest } from 'app/core/loading/useRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { parseJson } from 'app/core/parse';

/** Shows the online shop on our website. The session ID in the URL keeps the user logged in there. */
export default function OnlineShop({ navigation }: ScreenProps) {
  const { data: session } = useRequest(() => getCookie('msid'), []);
  const handleMessage = (text: unknown) => {
    const { opts } = parseJson<{ opts?: { url?: string } }>(String(text), {});
    if (opts?.url) void openPageLink(opts.url, navigation);
  };
  return (
    <Screen isWhite headerTitle="Quorvel">
      {session !== undefined && (
        <OwnWebsite url={`${getNetworkDomain()}/online-shop?msid=${session}&t=0`} onMessage={handleMessage} />
      )}
    </Screen>
  );
}

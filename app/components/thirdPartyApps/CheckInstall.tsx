import { Channel, Social } from 'app/components/thirdPartyApps/Social';
import { isAndroid } from 'app/core/edition';
import { type ReactNode, useEffect, useState } from 'react';

interface Installed {
  Ali: boolean;
  Wechat: boolean;
}

/**
 * Passes the payment apps that are installed to `children`. On Android both count as installed, because that only turns
 * out when the user pays.
 */
export function CheckInstall({ children }: { children: (installed: Installed) => ReactNode }) {
  const [installed, setInstalled] = useState<Installed>({ Ali: isAndroid, Wechat: isAndroid });
  useEffect(() => {
    if (isAndroid) return;
    const names = ['Ali', 'Wechat'] as const;
    for (const name of names) {
      void Social.isInstall(Channel[name]).then((isInstalled) =>
        setInstalled((previous) => ({ ...previous, [name]: isInstalled })),
      );
    }
  }, []);
  return children(installed);
}

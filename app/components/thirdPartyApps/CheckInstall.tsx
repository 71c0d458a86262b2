import { Channel, Social } from 'app/components/thirdPartyApps/Social';
import { isAndroid } from 'app/core/edition';
import { type ReactNode, useEffect, useState } from 'react';

interface Installed {
  Ali: boolean;
  Wechat: boolean;
}

/**
 * Tells `children` which payment apps are installed. On Android this is unknown until the user pays, so both count as
 * installed.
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

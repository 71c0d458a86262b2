import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen as EmptyScreen } from 'app/components/screen/Screen';
import { loadFile } from 'app/core/device/loadFile';
import { useRequest } from 'app/core/loading/useRequest';
import type { ScreenComponent } from 'app/core/navigation/definePage';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { isTabRoute } from 'app/core/navigation/state';
import { memo, useState } from 'react';
import type { LoadedScreenProps } from './LoadedScreen';

/** Renders the screen. Browsers download its file when the screen is first opened. */
export const LoadedScreen = memo(({ name, ...props }: LoadedScreenProps) => {
  // Choose the component only once: switching to another one after the download would reset the screen's state.
  const [loaded] = useState(() => ({
    Screen: pageRegistry[name].loaded as ScreenComponent<object> | undefined,
  }));
  return loaded.Screen ? <loaded.Screen {...props} /> : <DownloadedScreen name={name} {...props} />;
});

function DownloadedScreen({ name, ...props }: LoadedScreenProps) {
  const request = useRequest(
    () => loadFile(async () => (await pageRegistry[name].load()) as ScreenComponent<object>),
    [name],
  );
  if (request.data) return <request.data {...props} />;
  const loadingOrError = <AsyncContent {...request}>{() => null}</AsyncContent>;
  return isTabRoute(name) ? loadingOrError : <EmptyScreen isWhite>{loadingOrError}</EmptyScreen>;
}

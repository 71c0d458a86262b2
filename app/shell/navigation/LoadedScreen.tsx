import type { ScreenComponent, ScreenProps } from 'app/core/navigation/definePage';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages/index';
import { memo } from 'react';

export interface LoadedScreenProps extends ScreenProps<object> {
  name: RouteName;
}

/** Renders the screen. Its module is evaluated when the screen is first opened, and may throw an error then. */
export const LoadedScreen = memo(({ name, ...props }: LoadedScreenProps) => {
  const Screen = pageRegistry[name].load() as ScreenComponent<object>;
  return <Screen {...props} />;
});

import { createContext, useContext } from 'react';
import type { Navigation } from './navigation';

export const NavigationContext = createContext<Navigation | undefined>(undefined);

/** The navigation object of the screen around this component; overlays get that of the top screen. */
export function useNavigation(): Navigation {
  const navigation = useContext(NavigationContext);
  if (!navigation) throw new Error('useNavigation needs a screen around it');
  return navigation;
}

/** The key of the route around a component. */
export const RouteKeyContext = createContext('');

/** Whether the screen around a component is out of sight. */
export const CoveredContext = createContext(false);
export const useIsCovered = () => useContext(CoveredContext);

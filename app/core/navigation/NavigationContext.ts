import { createContext, useContext } from 'react';
import type { Navigation } from './navigation';

export const NavigationContext = createContext<Navigation | undefined>(undefined);

/** The `navigation` object of the enclosing screen. Overlays get that of the top screen. */
export function useNavigation(): Navigation {
  const navigation = useContext(NavigationContext);
  if (!navigation) throw new Error('useNavigation needs a screen around it');
  return navigation;
}

/** The key of the enclosing route. */
export const RouteKeyContext = createContext('');

/** Whether another screen covers the enclosing one. */
export const CoveredContext = createContext(false);
export const useIsCovered = () => useContext(CoveredContext);

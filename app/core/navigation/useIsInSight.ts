import { useContext } from 'react';
import { SightContext } from './Sight';

/** Answers whether the screen around is in sight: a late answer opens nothing over the next one. */
export const useIsInSight = (): (() => boolean) => useContext(SightContext).get;

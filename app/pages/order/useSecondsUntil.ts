import { useMemo } from 'react';

/** As it was when the time was told. */
export const useSecondsUntil = (time: number) => useMemo(() => (time - Date.now()) / 1000, [time]);

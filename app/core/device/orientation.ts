import * as ScreenOrientation from 'expo-screen-orientation';

const lock = (to: ScreenOrientation.OrientationLock) => void ScreenOrientation.lockAsync(to).catch(() => {});

export const lockPortrait = () => lock(ScreenOrientation.OrientationLock.PORTRAIT_UP);
export const lockLandscape = () => lock(ScreenOrientation.OrientationLock.LANDSCAPE);

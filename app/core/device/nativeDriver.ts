/** Lets animations run on the UI thread instead of the JavaScript thread. Works only for transforms and opacity. */
export const useNativeDriver = true;

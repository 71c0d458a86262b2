/** A browser has no second driver. */
export const useNativeDriver = false;

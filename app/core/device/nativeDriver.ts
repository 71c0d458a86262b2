/** Animations of position and opacity run beside the script. */
export const useNativeDriver = true;

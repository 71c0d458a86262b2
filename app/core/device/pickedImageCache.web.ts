/** A browser keeps no copies. */
export const pickedImageCache = { forget(..._places: unknown[]) {}, forgetAll() {} };

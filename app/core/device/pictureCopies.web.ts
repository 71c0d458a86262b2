/** A browser keeps no copies. */
export const pictureCopies = { forget(..._places: unknown[]) {}, forgetAll() {} };

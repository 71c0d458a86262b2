/** Browsers keep no copies of picked images. */
export const pickedImageCache = { forget(..._args: unknown[]) {}, forgetAll() {} };

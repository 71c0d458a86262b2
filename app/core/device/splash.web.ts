export const hideSplash = () => {};

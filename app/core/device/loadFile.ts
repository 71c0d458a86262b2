/** Loads a part of the app that few users need, for example `loadFile(() => import('./ImageViewer'))`. */
export const loadFile = <File>(load: () => Promise<File>): Promise<File> => load();

/** Does nothing, because in a browser a broken page can't crash the app. */
export const pageCrashGuard = {
  ready: async () => {},
  getCrashCount: (_key: string) => 0,
  waitForTurn: async (_key: string) => {},
  startWatching: async (_key: string) => {},
  stopWatchingSoon: (_key: string) => {},
  clearCrashes: (_key: string) => {},
};

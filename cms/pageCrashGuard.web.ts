/** What ends the app on a phone a browser forgives. */
export const pageCrashGuard = {
  ready: async () => {},
  endingsAt: (_key: string) => 0,
  turn: async (_key: string) => {},
  begin: async (_key: string) => {},
  watch: (_key: string) => {},
  forgive: (_key: string) => {},
};

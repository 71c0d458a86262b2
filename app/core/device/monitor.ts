/** Stub of the monitoring service. Its SDK isn't part of this build, so nothing is recorded. */
export const Monitor = {
  onPageStart(_page: string, _referrer: string) {},
  onPageEnd(_page: string) {},
};

/** The monitoring service's handle. Its maker's kit isn't part of this build, so nothing is recorded. */
export const Monitor = {
  onPageStart(_page: string, _referrer: string) {},
  onPageEnd(_page: string) {},
};

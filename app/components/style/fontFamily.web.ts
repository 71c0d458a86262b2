/** The named fonts hold Chinese and the figures beside it; what stands behind `sans-serif` draws figures wide and thin. */
export const fontFamily: string | undefined =
  'PingFangSC-Regular, "PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", sans-serif';

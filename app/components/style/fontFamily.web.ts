/**
 * Fonts with both Chinese characters and digits. With `sans-serif` alone, some browsers take the digits from another
 * font, in which they are wide and thin.
 */
export const fontFamily: string | undefined =
  'PingFangSC-Regular, "PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", sans-serif';

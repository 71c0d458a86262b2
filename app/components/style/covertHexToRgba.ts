/** Returns the color with this opacity. Only colors like `#00AAA6` are converted; others are returned unchanged. */
export function covertHexToRgba(color: string, alpha = 1): string {
  const [, ...parts] = color.match(/^#(..)(..)(..)$/) ?? [];
  if (parts.length === 0) return color;
  return `rgba(${[...parts.map((part) => Number.parseInt(part, 16)), alpha].join(', ')})`;
}

/** The colour with an opacity; one that isn't "#" and six digits stays as it is. */
export function covertHexToRgba(color: string, alpha = 1): string {
  const [, ...parts] = color.match(/^#(..)(..)(..)$/) ?? [];
  if (parts.length === 0) return color;
  return `rgba(${[...parts.map((part) => Number.parseInt(part, 16)), alpha].join(', ')})`;
}

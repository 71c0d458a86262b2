import { replaceText } from 'app/core/format/text';

/** Splits a name such as "【618提前购】曜岑 1.5匹空调" into its headline, which has a line of its own, and the rest. */
export function splitItemName(name: string): { headline?: string; title: string } {
  const text = replaceText(name);
  const headline = text.match(/【.*?】/)?.[0];
  return headline ? { headline, title: text.replace(headline, '').trim() } : { title: text };
}

/** A text node or an element. */
export interface HtmlNode {
  type: 'text' | 'tag';
  /** Only for text nodes: the text, with its entities still encoded. */
  content?: string;
  name?: string;
  attrs?: Record<string, string>;
  /** The element has no content and no closing tag, like `<br>`. */
  voidElement?: boolean;
  children?: HtmlNode[];
  isRoot?: boolean;
}

/**
 * Matches one tag. Quoted attribute values may contain ">". Stray quotes after a value are matched all at once, to
 * avoid catastrophic backtracking on malicious input.
 */
export const TAG = /<(?:[^'">]|(?:"[^"]*"|'[^']*')['"]*(?!['"]))+>/g;

const ATTRIBUTE = /([\w:-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+)))?/g;
const VOID_TAGS = new Set('area base br col embed hr img input link meta param source track wbr'.split(' '));

/** Parses a tag into a node without children. */
export function readTag(tag: string): HtmlNode {
  const [, name = '', attributesText = ''] = /^<\/?([\w-]*)([\s\S]*?)\/?>$/.exec(tag) ?? [];
  const attributes = [...attributesText.matchAll(ATTRIBUTE)].map(
    ([, key, double, single, bare]) => [key, double ?? single ?? bare ?? ''] as const,
  );
  return {
    type: 'tag',
    name,
    attrs: Object.fromEntries(attributes),
    // Comments and declarations, which have no name, count as void elements.
    voidElement: tag.endsWith('/>') || name === '' || VOID_TAGS.has(name.toLowerCase()),
    children: [],
  };
}

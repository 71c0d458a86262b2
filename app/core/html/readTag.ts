/** A node of a piece of HTML: a text or a tag. */
export interface HtmlNode {
  type: 'text' | 'tag';
  /** Of a text, its entities not yet decoded. */
  content?: string;
  name?: string;
  attrs?: Record<string, string>;
  /** The tag has no content and no closing tag. */
  voidElement?: boolean;
  children?: HtmlNode[];
  isRoot?: boolean;
}

/**
 * One tag. A quoted value may hold ">"; quotes that follow it belong to it, all of them, so that no text can make the
 * search try them one by one.
 */
export const TAG = /<(?:[^'">]|(?:"[^"]*"|'[^']*')['"]*(?!['"]))+>/g;

const ATTRIBUTE = /([\w:-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+)))?/g;
const VOID_TAGS = new Set('area base br col embed hr img input link meta param source track wbr'.split(' '));

/** The node that the text of an opening tag stands for. */
export function readTag(tag: string): HtmlNode {
  const [, name = '', rest = ''] = /^<\/?([\w-]*)([\s\S]*?)\/?>$/.exec(tag) ?? [];
  const attributes = [...rest.matchAll(ATTRIBUTE)].map(
    ([, key, double, single, bare]) => [key, double ?? single ?? bare ?? ''] as const,
  );
  return {
    type: 'tag',
    name,
    attrs: Object.fromEntries(attributes),
    // Comments and declarations have no name and hold nothing.
    voidElement: tag.endsWith('/>') || name === '' || VOID_TAGS.has(name.toLowerCase()),
    children: [],
  };
}

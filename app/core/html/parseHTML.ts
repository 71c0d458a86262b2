import { type HtmlNode, readTag, TAG } from './readTag';

export interface ParseOptions {
  /** The tag that is put around the piece, and its class. */
  tag?: string;
  class?: string;
  /** What is taken out of texts that follow a closing tag. */
  textRegExp?: RegExp;
}

const BLANKS = /\s|&nbsp;/g;

/** The tree of a piece of HTML, under one node that stands around it. */
export function parseHTML(fragment = '', options: ParseOptions = { textRegExp: BLANKS }): HtmlNode[] {
  const { tag = 'div', class: className = 'rootTag', textRegExp } = options;
  const html = `<${tag} class="${className}">${fragment}</${tag}>`;
  const roots: HtmlNode[] = [];
  const open: HtmlNode[] = [];

  const textAfter = (end: number) => {
    const next = html.indexOf('<', end);
    return html.slice(end, next < 0 ? undefined : next);
  };
  for (const { 0: text, index } of html.matchAll(TAG)) {
    const following = textAfter(index + text.length);
    const isOpening = text[1] !== '/';
    const node = isOpening ? readTag(text) : undefined;
    if (node) {
      open.at(-1)?.children?.push(node);
      if (open.length === 0) roots.push({ ...node, isRoot: true });
    }
    if (node && !node.voidElement) {
      open.push(node);
      if (following) node.children?.push({ type: 'text', content: following });
      continue;
    }
    if (!isOpening) open.pop();
    if (!following) continue;
    const content = textRegExp ? following.replace(textRegExp, '') : following;
    open.at(-1)?.children?.push({ type: 'text', content });
  }
  return roots;
}

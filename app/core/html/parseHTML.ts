import { type HtmlNode, readTag, TAG } from './readTag';

export interface ParseOptions {
  /** Name and class of the root element that wraps the fragment. Default: `<div class="rootTag">`. */
  tag?: string;
  class?: string;
  /**
   * Pattern to remove from text after a closing or void tag. Defaults to whitespace, but only if no options are given
   * at all.
   */
  textRegExp?: RegExp;
}

const WHITESPACE = /\s|&nbsp;/g;

/** Parses an HTML fragment into a tree with a single root element. */
export function parseHTML(fragment = '', options: ParseOptions = { textRegExp: WHITESPACE }): HtmlNode[] {
  const { tag = 'div', class: className = 'rootTag', textRegExp } = options;
  const html = `<${tag} class="${className}">${fragment}</${tag}>`;
  const roots: HtmlNode[] = [];
  const openElements: HtmlNode[] = [];

  const textAfter = (end: number) => {
    const next = html.indexOf('<', end);
    return html.slice(end, next < 0 ? undefined : next);
  };
  for (const { 0: text, index } of html.matchAll(TAG)) {
    const following = textAfter(index + text.length);
    const isOpening = text[1] !== '/';
    const node = isOpening ? readTag(text) : undefined;
    if (node) {
      openElements.at(-1)?.children?.push(node);
      if (openElements.length === 0) roots.push({ ...node, isRoot: true });
    }
    if (node && !node.voidElement) {
      openElements.push(node);
      if (following) node.children?.push({ type: 'text', content: following });
      continue;
    }
    if (!isOpening) openElements.pop();
    if (!following) continue;
    const content = textRegExp ? following.replace(textRegExp, '') : following;
    openElements.at(-1)?.children?.push({ type: 'text', content });
  }
  return roots;
}

import type { HtmlNode } from './readTag';

const isNamed = (name: string) => (node: HtmlNode) => node.name === name;

/** How many places beside each other a node takes in its row. */
function placesOf({ name, voidElement, children = [] }: HtmlNode): number {
  if (voidElement && name !== 'img') return 0;
  return children.some(isNamed('img')) ? children.length : 1;
}

/** Pictures and links that stand together share their row's width. */
function shareWidth(node: HtmlNode, siblings: HtmlNode[]): Record<string, string> {
  const { width, height, ...attrs } = node.attrs ?? {};
  const isShared = siblings.some(isNamed('img')) || siblings.some(isNamed('a'));
  if (!isShared || (node.voidElement && node.name !== 'img')) return node.attrs ?? {};
  const places = siblings.reduce((sum, sibling) => sum + placesOf(sibling), 0);
  return { ...attrs, style: `width: ${(1 / (places || 1)) * 100}%` };
}

/** Writes a node behind the text so far. */
export function stringify(text: string, node: HtmlNode, parent?: HtmlNode): string {
  if (node.type === 'text') return text + (node.content ?? '');
  const attrs = Object.entries(shareWidth(node, parent?.children ?? []))
    .map(([name, value]) => ` ${name}="${value.replaceAll('"', '&quot;')}"`)
    .join('');
  if (node.voidElement) return `${text}<${node.name}${attrs}/>`;
  const content = (node.children ?? []).reduce((inner, child) => stringify(inner, child, node), '');
  return `${text}<${node.name}${attrs}>${content}</${node.name}>`;
}

export const stringifyHTML = (nodes: readonly HtmlNode[]): string =>
  nodes.map((node) => stringify('', node)).join('');

import type { HtmlNode } from './readTag';

const isNamed = (name: string) => (node: HtmlNode) => node.name === name;

/** How many columns a node takes up next to its siblings. If it contains images, each of its children counts. */
function countColumns({ name, voidElement, children = [] }: HtmlNode): number {
  if (voidElement && name !== 'img') return 0;
  return children.some(isNamed('img')) ? children.length : 1;
}

/**
 * Returns the node's attributes. If there are images or links among the siblings, all of them get the same width, so
 * that they fit side by side.
 */
function getAttributes(node: HtmlNode, siblings: HtmlNode[]): Record<string, string> {
  const { width, height, ...attrs } = node.attrs ?? {};
  const isInRow = siblings.some(isNamed('img')) || siblings.some(isNamed('a'));
  if (!isInRow || (node.voidElement && node.name !== 'img')) return node.attrs ?? {};
  const columns = siblings.reduce((sum, sibling) => sum + countColumns(sibling), 0);
  return { ...attrs, style: `width: ${(1 / (columns || 1)) * 100}%` };
}

/** Appends the node's HTML to `text`. */
export function stringify(text: string, node: HtmlNode, parent?: HtmlNode): string {
  if (node.type === 'text') return text + (node.content ?? '');
  const attrs = Object.entries(getAttributes(node, parent?.children ?? []))
    .map(([name, value]) => ` ${name}="${value.replaceAll('"', '&quot;')}"`)
    .join('');
  if (node.voidElement) return `${text}<${node.name}${attrs}/>`;
  const content = (node.children ?? []).reduce((inner, child) => stringify(inner, child, node), '');
  return `${text}<${node.name}${attrs}>${content}</${node.name}>`;
}

export const stringifyHTML = (nodes: readonly HtmlNode[]): string =>
  nodes.map((node) => stringify('', node)).join('');

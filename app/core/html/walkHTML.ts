import type { HtmlNode } from './readTag';

/** A node with what stands around it. */
export interface PlacedNode extends HtmlNode {
  parentNode?: HtmlNode;
  nextNode?: HtmlNode;
}

const childrenOf = ({ voidElement, children }: HtmlNode) => (voidElement ? [] : (children ?? []));

/** What the callback makes of each node, parents before their children; empty results are left out. */
export function parseLevelAST<Result>(
  nodes: readonly HtmlNode[],
  callback: (node: PlacedNode, key: string) => Result,
  parentNode?: HtmlNode,
  path = '',
): NonNullable<Result>[] {
  return nodes.flatMap((node, index) => {
    const key = `${path}${index}`;
    const own = callback({ ...node, parentNode, nextNode: nodes[index + 1] }, key);
    const inner = parseLevelAST(childrenOf(node), callback, node, `${key}-`);
    return own ? [own, ...inner] : inner;
  });
}

/** What the callback makes of each node; it is given a way to do the same with the node's children. */
export function parseTreeAST<Result>(
  nodes: readonly HtmlNode[],
  callback: (node: PlacedNode, path: number[], mapChildren: () => Result[]) => Result,
  parentNode?: HtmlNode,
  path: number[] = [],
): Result[] {
  return nodes.map((node, index) => {
    const own = [...path, index];
    return callback({ ...node, parentNode }, own, () => parseTreeAST(childrenOf(node), callback, node, own));
  });
}

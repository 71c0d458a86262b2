import type { HtmlNode } from './readTag';

/** A node with its parent and its next sibling. */
export interface LinkedNode extends HtmlNode {
  parentNode?: HtmlNode;
  nextNode?: HtmlNode;
}

const getChildren = ({ voidElement, children }: HtmlNode) => (voidElement ? [] : (children ?? []));

/**
 * Maps all nodes to a flat list, parents before their children, and drops falsy results. The key is the path to the
 * node, such as `0-2-1`.
 */
export function parseLevelAST<Result>(
  nodes: readonly HtmlNode[],
  callback: (node: LinkedNode, key: string) => Result,
  parentNode?: HtmlNode,
  path = '',
): NonNullable<Result>[] {
  return nodes.flatMap((node, index) => {
    const key = `${path}${index}`;
    const result = callback({ ...node, parentNode, nextNode: nodes[index + 1] }, key);
    const inner = parseLevelAST(getChildren(node), callback, node, `${key}-`);
    return result ? [result, ...inner] : inner;
  });
}

/** Maps the given nodes, but not their children. To map these too, the callback calls `mapChildren`. */
export function parseTreeAST<Result>(
  nodes: readonly HtmlNode[],
  callback: (node: LinkedNode, path: number[], mapChildren: () => Result[]) => Result,
  parentNode?: HtmlNode,
  path: number[] = [],
): Result[] {
  return nodes.map((node, index) => {
    const nodePath = [...path, index];
    return callback({ ...node, parentNode }, nodePath, () =>
      parseTreeAST(getChildren(node), callback, node, nodePath),
    );
  });
}

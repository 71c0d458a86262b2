import { Children, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Text, type TextProps } from './Text';

const isPlainText = (part: ReactNode) => !isValidElement(part);
const isInline = (part: ReactNode) => !isValidElement(part) || part.type === Text;
const isFragment = (part: ReactNode): part is ReactElement<{ children?: ReactNode }> =>
  isValidElement(part) && part.type === Fragment;

/** Whether the content is text: strings and numbers, possibly with `Text` elements among them. */
export function isText(content: ReactNode): boolean {
  const parts = Children.toArray(content);
  return parts.some(isPlainText) && parts.every(isInline);
}

/**
 * For components that accept both text and elements, such as `Button`. It wraps strings and numbers in a `Text` with
 * the given style, and renders elements unchanged.
 */
export function Label({ children, ...text }: TextProps) {
  const groups: ReactNode[][] = [];
  for (const part of Children.toArray(children)) {
    const group = groups.at(-1);
    if (group && isInline(part) && isInline(group[0])) group.push(part);
    else groups.push([part]);
  }
  return groups.flatMap((group, position) => {
    if (group.some(isPlainText)) {
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text has no state that could end up in another one
        <Text key={`text${position}`} {...text}>
          {group}
        </Text>
      );
    }
    return group.map((part) =>
      isFragment(part) ? (
        <Label key={part.key} {...text}>
          {part.props.children}
        </Label>
      ) : (
        part
      ),
    );
  });
}

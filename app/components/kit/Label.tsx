import { Children, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Text, type TextProps } from './Text';

const isWord = (part: ReactNode) => !isValidElement(part);
const isInline = (part: ReactNode) => !isValidElement(part) || part.type === Text;
const isFragment = (part: ReactNode): part is ReactElement<{ children?: ReactNode }> =>
  isValidElement(part) && part.type === Fragment;

/** Whether it is written and not drawn: texts and numbers, perhaps with a `Text` among them. */
export function isText(content: ReactNode): boolean {
  const parts = Children.toArray(content);
  return parts.some(isWord) && parts.every(isInline);
}

/** What a control is given to say: its texts and numbers get the control's style, elements stay as they are. */
export function Label({ children, ...text }: TextProps) {
  const runs: ReactNode[][] = [];
  for (const part of Children.toArray(children)) {
    const run = runs.at(-1);
    if (run && isInline(part) && isInline(run[0])) run.push(part);
    else runs.push([part]);
  }
  return runs.flatMap((run, position) => {
    if (run.some(isWord)) {
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text has no state that could go astray
        <Text key={`text${position}`} {...text}>
          {run}
        </Text>
      );
    }
    return run.map((part) =>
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

import { Text, type TextProps } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { Fragment } from 'react';

interface HighlightedTextProps extends Omit<TextProps, 'children'> {
  text: string;
  /** Highlighted wherever it occurs in the text. */
  keyword: string;
}

export const HighlightedText = ({ text, keyword, ...props }: HighlightedTextProps) => (
  <Text {...props}>
    {(keyword ? text.split(keyword) : [text]).map((piece, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: pieces of one text stay in their order
      <Fragment key={index}>
        {index > 0 && <Text style={styles.word}>{keyword}</Text>}
        {piece}
      </Fragment>
    ))}
  </Text>
);

const styles = createStyles({ word: { color: colors.accent } });

import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { Fragment } from 'react';
import { articles, CLOSING, type Clause, ENTRY_TITLE, openingArticles, preamble } from './terms';

const articleNumerals = ['三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二', '十三', '十四'];
/** The opening articles have no numbered clauses, so the numbers start with the article after them. */
const FIRST_ARTICLE_NUMBER = openingArticles.length + 1;

export const EntryTerms = () => (
  <>
    <Text numberOfLines={0} style={styles.title}>
      {ENTRY_TITLE}
    </Text>
    <Paragraph text={preamble} />
    <Paragraph text={`《${ENTRY_TITLE}》`} />
    <Text numberOfLines={0} style={styles.title}>
      {ENTRY_TITLE}
    </Text>
    {openingArticles.map(({ label, text }) => (
      <Text key={label} numberOfLines={0} style={styles.text}>
        <Text style={font.heading}>{label}</Text>
        {text}
      </Text>
    ))}
    {articles.map(({ title, clauses }, index) => (
      <Fragment key={title}>
        <Text numberOfLines={0} style={font.heading}>
          第{articleNumerals[index]}条：{title}
        </Text>
        {clauses.map((clause, position) => (
          <NumberedClause
            key={typeof clause === 'string' ? clause : clause.text}
            number={`${FIRST_ARTICLE_NUMBER + index}.${position + 1}`}
            clause={clause}
          />
        ))}
      </Fragment>
    ))}
    <Paragraph text={CLOSING} />
  </>
);

function NumberedClause({ number, clause }: { number: string; clause: Clause }) {
  if (typeof clause === 'string') return <Paragraph text={`${number} ${clause}`} />;
  return (
    <>
      <Paragraph text={`${number} ${clause.text}`} />
      {clause.parts.map((part, position) => (
        <Paragraph key={part} text={`${number}.${position + 1} ${part}`} />
      ))}
    </>
  );
}

const Paragraph = ({ text }: { text: string }) => (
  <Text numberOfLines={0} style={styles.text}>
    {text}
  </Text>
);

const styles = createStyles({
  title: { ...font.headline, textAlign: 'center' },
  text: { ...font.body, lineHeight: 22 },
});

import { Answered } from 'app/components/Answered';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Question } from 'app/core/useAnswer';
import { useWhenOld } from 'app/core/useWhenOld';
import { type ReactNode, useEffect, useRef } from 'react';

interface ReportTabProps<Answer> {
  question: Question<never>;
  answer: Answer;
  summaryAt?: string;
  /** Above the figures, whether they are there or not. */
  head?: ReactNode;
  children: (answer: NonNullable<Answer>) => ReactNode;
}

/** A report that is loaded at each opening and by pulling it down; what was there stays until the new one comes. */
export function ReportTab<Answer>({ question, answer, summaryAt, head, children }: ReportTabProps<Answer>) {
  const first = useRef(question.askAgain);
  useEffect(() => {
    first.current().catch(() => {});
  }, []);
  useWhenOld(question.askAgain);
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl onRefresh={question.askAgain} />}
    >
      <Text style={styles.time}>{`更新时间:\u2003${summaryAt ?? ''}`}</Text>
      {head}
      <Answered {...question} answer={answer ?? undefined}>
        {children}
      </Answered>
    </ScrollView>
  );
}

const styles = createStyles({
  content: { flexGrow: 1, paddingBottom: space.xl },
  time: { ...font.note, padding: space.md },
});

import { Answered } from 'app/components/Answered';
import { LateSpinner } from 'app/components/kit/LateSpinner';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useReturn } from 'app/core/navigation/useReturn';
import type { Question } from 'app/core/useAnswer';
import type { ReactNode } from 'react';
import { useOrderNews } from './useOrderNews';

interface DetailPageProps<Shown> {
  title: string;
  onGoBack?: () => void;
  load: Question<never>;
  /** The order or request, once it is the one that was asked for. */
  shown: Shown | undefined;
  cards: (shown: Shown, reload: Reload) => ReactNode;
  /** What can be done, under the cards. */
  bar?: (shown: Shown, reload: Reload) => ReactNode;
}

/** Shows what has become of it, also when that can't be had. */
export type Reload = () => Promise<unknown>;

/** The screen of one order or request. */
export function DetailPage<Shown>({ title, onGoBack, load, shown, cards, bar }: DetailPageProps<Shown>) {
  const reload = () => load.askAgain().catch(() => {});
  // Elsewhere it may have changed, and another one may have been loaded.
  useReturn(reload);
  useOrderNews(reload);
  return (
    <Screen headerTitle={title} onGoBack={onGoBack}>
      <Answered {...load} answer={shown} empty={<LateSpinner />}>
        {(answer) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl onRefresh={load.askAgain} />}
              style={styles.content}
              contentContainerStyle={styles.cards}
            >
              {cards(answer, reload)}
            </ScrollView>
            {bar?.(answer, reload)}
          </>
        )}
      </Answered>
    </Screen>
  );
}

const styles = createStyles({
  content: { flex: 1 },
  cards: { paddingBottom: space.md },
});

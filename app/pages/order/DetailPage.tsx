import { AsyncContent } from 'app/components/AsyncContent';
import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import type { RequestState } from 'app/core/useRequest';
import type { ReactNode } from 'react';
import { useOrderUpdates } from './useOrderUpdates';

interface DetailPageProps<Shown> {
  title: string;
  onGoBack?: () => void;
  load: RequestState<never>;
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
  const reload = () => load.refetch().catch(() => {});
  // Elsewhere it may have changed, and another one may have been loaded.
  useOnRefocus(reload);
  useOrderUpdates(reload);
  return (
    <Screen headerTitle={title} onGoBack={onGoBack}>
      <AsyncContent {...load} data={shown} empty={<DelayedSpinner />}>
        {(answer) => (
          <>
            <ScrollView
              refreshControl={<RefreshControl onRefresh={load.refetch} />}
              style={styles.content}
              contentContainerStyle={styles.cards}
            >
              {cards(answer, reload)}
            </ScrollView>
            {bar?.(answer, reload)}
          </>
        )}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  content: { flex: 1 },
  cards: { paddingBottom: space.md },
});

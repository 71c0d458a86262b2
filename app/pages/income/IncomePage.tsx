import { ScrollView } from 'app/components/kit/ScrollView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { RequestState } from 'app/core/loading/useRequest';
import type { ReactNode } from 'react';
import { DataPanel, type Panel } from './DataPanel';

interface IncomePageProps<Income> {
  title: string;
  rightButton?: ReactNode;
  /** Shown between the title and the amounts, even while they load. */
  header?: ReactNode;
  request: RequestState<Income>;
  getPanels: (income: Income) => readonly Panel[];
}

/**
 * Shows a seller's income in panels. An empty response means that there was no income, so it shows zeros instead of an
 * empty state.
 */
export function IncomePage<Income>({
  title,
  rightButton,
  header,
  request,
  getPanels,
}: IncomePageProps<Income>) {
  const { data } = request;
  const renderPanels = (income: Income) => (
    <ScrollView contentContainerStyle={styles.panels}>
      {getPanels(income).map((panel) => (
        <DataPanel key={panel.title ?? panel.tip ?? ''} {...panel} />
      ))}
    </ScrollView>
  );
  return (
    <Screen headerTitle={title} rightButton={rightButton}>
      {header}
      <AsyncContent {...request} empty={data && renderPanels(data)}>
        {renderPanels}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  panels: { paddingBottom: space.xl },
});

import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import type { RequestState } from 'app/core/loading/useRequest';
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { DataPanel, type Panel } from './DataPanel';

interface IncomePageProps<Income> {
  title: string;
  rightButton?: ReactNode;
  /** Between the title and the figures; it stays while they are loaded. */
  header?: ReactNode;
  request: RequestState<Income>;
  getPanels: (income: Income) => readonly Panel[];
}

/** What somebody earns, in panels. Figures that are all missing are nothing earned, and no missing answer. */
export function IncomePage<Income>({
  title,
  rightButton,
  header,
  request,
  getPanels,
}: IncomePageProps<Income>) {
  const { data } = request;
  const draw = (income: Income) => (
    <ScrollView contentContainerStyle={styles.panels}>
      {getPanels(income).map((panel) => (
        <DataPanel key={panel.title ?? panel.tip ?? ''} {...panel} />
      ))}
    </ScrollView>
  );
  return (
    <Screen headerTitle={title} rightButton={rightButton}>
      {header}
      <AsyncContent {...request} empty={data && draw(data)}>
        {draw}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  panels: { paddingBottom: space.xl },
});

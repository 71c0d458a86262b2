import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { RequestState } from 'app/core/loading/useRequest';
import type { ReactNode } from 'react';

interface ReportTabProps<Data> {
  request: RequestState<Data>;
  summaryAt?: string;
  /** Shown above the metrics, even while they load. */
  header?: ReactNode;
  children: (data: Data) => ReactNode;
}

/** A report with pull-to-refresh. The previous values stay visible during a refresh. */
export function ReportTab<Data>({ request, summaryAt, header, children }: ReportTabProps<Data>) {
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl onRefresh={request.refetch} />}
    >
      <Text style={styles.time}>{`更新时间:\u2003${summaryAt ?? ''}`}</Text>
      {header}
      <AsyncContent {...request}>{children}</AsyncContent>
    </ScrollView>
  );
}

const styles = createStyles({
  content: { flexGrow: 1, paddingBottom: space.xl },
  time: { ...font.note, padding: space.md },
});

import { InlineLoadError } from 'app/components/errors/InlineLoadError';
import { Iconfont } from 'app/components/kit/Iconfont';
import { LinearGradient } from 'app/components/kit/LinearGradient';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useAppState } from 'app/core/store/hooks';
import type { VisitMetric, VisitTerminalMetrics } from 'app/domain/report';
import { formatRate } from 'app/domain/report/dataFormat';

interface VisitSummaryProps {
  type: VisitMetric;
  /** The channel whose visits are counted. */
  subTerminal: string;
  onRefresh: () => unknown;
}

/** Today's number of visitors or page views, compared with yesterday's. */
export function VisitSummary({ type, subTerminal, onRefresh }: VisitSummaryProps) {
  const hasData = useAppState(({ dataCenter }) => !!dataCenter.visitCenter?.data.length);
  const {
    data: overview,
    error,
    refetch,
  } = useStoreRequest(
    { type: 'dataCenter/getVisitAnalytic', payload: {} },
    ({ dataCenter }) => dataCenter.visitCenter,
    { enabled: !hasData, refetchOn: 'stale' },
  );
  const row = overview?.data.find((one) => one.subTerminal === subTerminal);
  return (
    <LinearGradient angle="180deg" colors={['#007CA2', '#00C9CE']} style={styles.panel}>
      {overview && (
        <>
          <Text style={styles.line}>{overview.summaryAt}</Text>
          <Text style={styles.metric}>{row?.[type] ?? 0}</Text>
          <Text allowFontScaling={false} style={styles.line}>
            {formatComparison(type, row, overview.summaryAt)}
          </Text>
        </>
      )}
      {!overview && error !== undefined && <InlineLoadError onRetry={refetch} style={styles.line} />}
      <TouchableOpacity
        style={styles.refresh}
        hitSlop={space.sm}
        accessibilityLabel="刷新"
        onPress={onRefresh}
      >
        <Iconfont type="ic-turnright" size={16} color={colors.white} />
      </TouchableOpacity>
    </LinearGradient>
  );
}

function formatComparison(
  type: VisitMetric,
  row: Partial<VisitTerminalMetrics> = {},
  summaryAt = '',
): string {
  const change = row[`${type}CurrentRate`];
  const timeOfDay = summaryAt.split(/\s+/)[1] ?? '';
  const direction = change !== undefined && change >= 0 ? '上涨' : '下降';
  return `同比昨天${timeOfDay}\u2003${direction}${formatRate(change)}%\u2003占昨天全天${formatRate(row[`${type}Rate`])}%`;
}

const BUTTON_SIZE = 32;

const styles = createStyles({
  panel: {
    minHeight: 156,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
    paddingVertical: space.xl,
  },
  line: { ...font.small, color: colors.white },
  metric: { ...font.amount, color: colors.white },
  refresh: {
    position: 'absolute',
    right: space.md,
    top: space.md,
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: BUTTON_SIZE / 2,
  },
});

import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { TradeMetric } from 'app/domain/report';
import { flowChannels } from 'app/domain/report/channels';
import type { MetricType } from 'app/domain/report/dataFormat';
import { Metric, MetricRow } from './MetricRow';
import { ReportTab } from './ReportTab';

const metrics: { name: TradeMetric; title: string; type?: MetricType }[] = [
  { name: 'orderFee', title: '下单金额', type: 'price' },
  { name: 'orderCount', title: '下单量' },
  { name: 'payFee', title: '成交金额', type: 'price' },
  { name: 'payCount', title: '成交单量' },
  { name: 'orderToPayTakeRate', title: '下单转化率', type: 'rate' },
];

/** Orders placed and paid, in total and by sales channel. */
export function TradeAnalysisTab() {
  const request = useStoreRequest({ type: 'dataCenter/getTradeAll' }, ({ dataCenter }) => dataCenter.trade, {
    refetchOn: 'stale',
  });
  const { summaryAt, all, subItems } = request.data;
  return (
    <ReportTab request={{ ...request, data: all }} summaryAt={summaryAt}>
      {(total) =>
        metrics.map(({ name, title, type }) => (
          <MetricRow
            key={name}
            title={title}
            type={type}
            today={total[name]}
            yesterday={total[`${name}Yesterday`]}
          >
            {subItems.length > 0 &&
              subItems.map((part) => (
                <Metric
                  key={part.channel}
                  title={`${flowChannels[part.channel] ?? ''}${title}`}
                  type={type}
                  today={part[name]}
                  yesterday={part[`${name}Yesterday`]}
                />
              ))}
          </MetricRow>
        ))
      }
    </ReportTab>
  );
}
